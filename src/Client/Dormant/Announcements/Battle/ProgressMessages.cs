/*
 * Signals without data: the message's type alone tells what has ended.
 */
using QelMessenger;

namespace QelNotify.Battle;

public class BattleAnimationEnd : Messenger<BattleAnimationEnd>;

public class BattleVictoryActionEnd : Messenger<BattleVictoryActionEnd>;
