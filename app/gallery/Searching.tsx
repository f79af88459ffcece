/*
 * Shows the search bar and the search header side by side over a few task names. The bar is
 * controlled, so its text and count come from state here, while the headers are handed
 * `countTasks` to work out the count themselves.
 */
import { SearchBar, SearchHeader } from 'app/kit';
import { useState } from 'react';
import { GalleryItem, GallerySection } from './GallerySection';

const TASKS = ['Intensive Care Day', 'Operating Room 4', 'On Call', 'Recovery Room'];

export function Searching() {
  const [text, setText] = useState('');
  // Each press of the filter icon steps through 0, 1, 2 and back to 0, which covers none, singular
  // and plural.
  const [appliedTags, setAppliedTags] = useState(0);
  return (
    <GallerySection title="Search">
      <GalleryItem name="SearchBar">
        <SearchBar
          onChangeSearchText={setText}
          scheduleViewID="searchTasks"
          searchBarRightText={countTasks(text)}
          searchText={text}
        />
      </GalleryItem>
      <GalleryItem name="SearchHeader">
        <SearchHeader
          getSearchCountText={countTasks}
          isAutoFocus={false}
          onSearchTextChange={() => {}}
        />
      </GalleryItem>
      <GalleryItem name="SearchHeader with tags: press the filter icon">
        <SearchHeader
          appliedTagsCount={appliedTags}
          appliedTagsLabel={appliedTags === 1 ? 'Task' : 'Tasks'}
          getSearchCountText={countTasks}
          hasTags
          isAutoFocus={false}
          onPressFilter={() => setAppliedTags((appliedTags + 1) % 3)}
          onSearchTextChange={() => {}}
        />
      </GalleryItem>
    </GallerySection>
  );
}

/**
 * Ignores case but not spaces: "room" gives "2 Tasks", "call" gives "1 Task", and "call " with a
 * trailing space gives "0 Tasks". Empty text counts all four.
 */
function countTasks(text: string) {
  const found = TASKS.filter((name) => name.toLowerCase().includes(text.toLowerCase())).length;
  return found === 1 ? '1 Task' : `${found} Tasks`;
}
