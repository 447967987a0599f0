// Stands in for the stack navigator's file of this name, which asks for all of React Native to get this one thing.
import { InteractionManager } from 'react-native';

export { InteractionManager };
