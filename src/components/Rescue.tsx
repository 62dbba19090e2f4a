import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListError } from './listStates';

/** When drawing fails, says so and offers another try, in place of an empty window. */
export class Rescue extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.fill}>
        <ListError text="页面出错了，点击重试" onPress={() => this.setState({ hasFailed: false })} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
