import { lexer, type Token, type Tokens } from 'marked';
import { Fragment, type ReactNode, useMemo } from 'react';
import type { TextStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Logger } from '../../../base/log/Logger';
import { Text } from '../../../components/Text';
import { Fonts } from '../../../components/theme';
import { isOpenable, openLink } from '../../../device/links';
import type { CardStyles } from './cardStyles';

const logger = new Logger('MarkdownMessage');

const styles = StyleSheet.create({
  block: { marginBottom: 6 },
  item: { flexDirection: 'row', gap: 6 },
  itemContent: { flex: 1 },
  strong: { fontFamily: Fonts.OndreaBold },
  em: { fontFamily: Fonts.OndreaBold },
  del: { textDecorationLine: 'line-through' },
  link: { textDecorationLine: 'underline' },
  code: { fontFamily: 'monospace' },
});

const inlineStyles: Readonly<Record<string, TextStyle>> = styles;

/** Messages come from outside, and a phone cannot draw a thousand quotes within each other. */
const DEEPEST = 10;

const asWritten = (tokens: readonly Token[]): string => tokens.map(({ raw }) => raw).join('');

function inline(tokens: readonly Token[] = [], depth = 0): ReactNode {
  if (depth > DEEPEST) return asWritten(tokens);
  return tokens.map((token, index) => {
    const key = `${index}_${token.type}`;
    const { tokens: inner, text = token.raw } = token as Tokens.Text;
    const content = inner?.length ? inline(inner, depth + 1) : text;
    switch (token.type) {
      case 'br':
        return '\n';
      case 'link':
      case 'image': {
        const { href } = token as Tokens.Link;
        if (!isOpenable(href)) return <Fragment key={key}>{content}</Fragment>;
        return (
          <Text
            key={key}
            role="link"
            style={styles.link}
            onPress={() => openLink(href).catch((error) => logger.error(error))}
          >
            {content}
          </Text>
        );
      }
      default:
        return (
          <Text key={key} style={inlineStyles[token.type === 'codespan' ? 'code' : token.type]}>
            {content}
          </Text>
        );
    }
  });
}

function blocks(tokens: readonly Token[], text: CardStyles['markdown'], depth = 0): ReactNode {
  if (depth > DEEPEST) return <Text style={text.text}>{asWritten(tokens)}</Text>;
  return tokens.map((token, index) => {
    const key = `${index}_${token.type}`;
    if (token.type === 'space') return null;
    if (token.type === 'heading') {
      const { depth, tokens: inner } = token as Tokens.Heading;
      return (
        <Text key={key} role="heading" style={[text.text, text[`heading${depth}` as keyof typeof text], styles.block]}>
          {inline(inner)}
        </Text>
      );
    }
    if (token.type === 'list') {
      const { items, ordered, start } = token as Tokens.List;
      return items.map((item, position) => (
        <View key={`${key}_${item.raw}`} style={styles.item}>
          <Text style={text.text}>{ordered ? `${Number(start) + position}.` : '•'}</Text>
          <View style={styles.itemContent}>{blocks(item.tokens, text, depth + 1)}</View>
        </View>
      ));
    }
    if (token.type === 'blockquote') {
      return <View key={key}>{blocks((token as Tokens.Blockquote).tokens, text, depth + 1)}</View>;
    }
    const { tokens: inner } = token as Tokens.Paragraph;
    return (
      <Text key={key} style={[text.text, token.type === 'code' && styles.code, styles.block]}>
        {inner?.length ? inline(inner) : (token as Tokens.Text).text || token.raw.trim()}
      </Text>
    );
  });
}

function read(message: string): readonly Token[] {
  try {
    return lexer(message);
  } catch {
    // The parser gives up on such a message, too: show it as it came.
    return [{ type: 'text', raw: message, text: message }];
  }
}

interface MarkdownMessageProps {
  readonly message: string;
  readonly styles: CardStyles['markdown'];
}

export default function MarkdownMessage({ message, styles: text }: MarkdownMessageProps) {
  const tokens = useMemo(() => read(message), [message]);
  return <View>{blocks(tokens, text)}</View>;
}
