using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the battle")]
public class BattleGameCompetitionPVP : PendingBattleView
{
    public BattleGameCompetitionPVP(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BattleCompetitionPVPView)
    {
        renderType = ZoneType.Game;
    }
}
