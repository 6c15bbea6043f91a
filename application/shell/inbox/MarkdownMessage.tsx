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
  em: { fontStyle: 'italic' },
  del: { textDecorationLine: 'line-through' },
  link: { textDecorationLine: 'underline' },
  code: { fontFamily: 'monospace' },
});

const inlineStyles: Readonly<Record<string, TextStyle>> = styles;

function inline(tokens: readonly Token[] = []): ReactNode {
  return tokens.map((token, index) => {
    const key = `${index}_${token.type}`;
    const { tokens: inner, text = token.raw } = token as Tokens.Text;
    const content = inner?.length ? inline(inner) : text;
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

function blocks(tokens: readonly Token[], text: CardStyles['markdown']): ReactNode {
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
          <View style={styles.itemContent}>{blocks(item.tokens, text)}</View>
        </View>
      ));
    }
    if (token.type === 'blockquote') return <View key={key}>{blocks((token as Tokens.Blockquote).tokens, text)}</View>;
    const { tokens: inner } = token as Tokens.Paragraph;
    return (
      <Text key={key} style={[text.text, token.type === 'code' && styles.code, styles.block]}>
        {inner?.length ? inline(inner) : (token as Tokens.Text).text || token.raw.trim()}
      </Text>
    );
  });
}

interface MarkdownMessageProps {
  readonly message: string;
  readonly styles: CardStyles['markdown'];
}

export default function MarkdownMessage({ message, styles: text }: MarkdownMessageProps) {
  const tokens = useMemo(() => lexer(message), [message]);
  return <View>{blocks(tokens, text)}</View>;
}
