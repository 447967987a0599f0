import { useSelector } from '@velmora/global-store';
import { type AccordionSection, AccordionWrapper } from '../kit';
import { itemInfoLoadingSelector } from '../state/selectors';

interface ExpandableListProps {
  readonly sections: readonly (AccordionSection & { readonly isHidden?: boolean })[];
}

/** Sections that open by a press, and all close when the next item begins to load. */
export function ExpandableList({ sections }: ExpandableListProps) {
  const isLoading = useSelector(itemInfoLoadingSelector);
  return sections
    .filter(({ isHidden }) => !isHidden)
    .map(section => <AccordionWrapper key={section.title} section={section} shouldClose={isLoading} />);
}
