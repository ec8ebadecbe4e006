using Host;

namespace Qel.Logics;

[Pending("kept battle rewards")]
public class BattleRewardsSave : BaseLogic<BattleRewardsSave>;
