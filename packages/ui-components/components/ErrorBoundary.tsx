import { Component, type ReactNode } from 'react';
import { LogBox, StyleSheet, Text, View } from 'react-native';
import { Gray160, TARNEL_REGULAR } from '../constants';

// In development the warning box would cover the very message that the boundary shows.
LogBox.ignoreAllLogs();

interface ErrorBoundaryProps {
  readonly errorMessage: string;
  readonly testID?: string;
  readonly children?: ReactNode;
}

/** Shows `errorMessage` in place of a part that failed, so that the rest of the screen goes on working. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { readonly error: boolean }> {
  state = { error: false };

  static getDerivedStateFromError() {
    return { error: true };
  }

  componentDidCatch() {
    console.error(this.props.errorMessage);
  }

  render() {
    if (!this.state.error) return this.props.children;
    return (
      <View role="alert" testID={this.props.testID}>
        <Text style={styles.message}>{this.props.errorMessage}</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  message: { padding: 16, fontFamily: TARNEL_REGULAR, fontSize: 14, color: Gray160 },
});
