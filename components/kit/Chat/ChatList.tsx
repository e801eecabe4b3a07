// The messages, newest at the bottom, growing upwards.
import { type ReactElement, type RefObject, useCallback, useState } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { ChatRow, type ChatRowProps } from './ChatRow';
import type { ChatMessage } from './types';

// Further up than this, the way back to the newest message is offered.
const farFromNewest = 200;

/** Events are known by their time, and two may fall on the same moment. */
const keyOf = ({ _id, isEvent, text }: ChatMessage) => (isEvent ? `${_id} ${text}` : String(_id));

type ChatListProps = Pick<ChatRowProps, 'currentUserId' | 'hasAvatars' | 'renderBubble' | 'renderCustomView'> & {
  list: RefObject<FlatList<ChatMessage> | null>;
  messages: readonly ChatMessage[];
  renderEmpty?: () => ReactElement | null;
  footer: ReactElement;
  // Room above the oldest message.
  topInset: number;
};

export const ChatList = ({ list, messages, renderEmpty, footer, topInset, ...row }: ChatListProps) => {
  const [isFar, setIsFar] = useState(false);

  const follow = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => setIsFar(nativeEvent.contentOffset.y > farFromNewest),
    [],
  );

  // An inverted list would turn its empty view too, on some platforms only.
  if (messages.length === 0) {
    return (
      <VTView style={styles.fill}>
        <VTView style={styles.fill}>{renderEmpty?.()}</VTView>
        {footer}
      </VTView>
    );
  }
  return (
    <VTView style={styles.fill}>
      <FlatList
        ref={list}
        inverted
        data={messages}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => (
          <ChatRow {...row} message={item} previousMessage={messages[index + 1]} nextMessage={messages[index - 1]} />
        )}
        ListHeaderComponent={footer}
        onScroll={follow}
        // The row was not measured where it is now, as newer messages have pushed it up. Scroll to about its place.
        onScrollToIndexFailed={({ index, averageItemLength }) =>
          list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false })
        }
        scrollEventThrottle={100}
        keyboardShouldPersistTaps="handled"
        // Inverted, the content's bottom is drawn at the top.
        contentContainerStyle={[styles.content, { paddingBottom: topInset + contentPadding }]}
      />
      {isFar ? (
        <VTView style={[styles.toNewest, commonStyles.shadowStyle]}>
          <VTTouchableRipple
            style={styles.toNewestTouch}
            onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
            testID="FEATURES/CHAT/BTN_TO_NEWEST"
          >
            <VTIcon type="Octicons" name="chevron-down" size={20} color={Colors.primary} />
          </VTTouchableRipple>
        </VTView>
      ) : null}
    </VTView>
  );
};

const contentPadding = 12;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingTop: contentPadding },
  toNewest: {
    position: 'absolute',
    end: 12,
    bottom: 12,
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: Colors.background,
  },
  toNewestTouch: { flex: 1, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
