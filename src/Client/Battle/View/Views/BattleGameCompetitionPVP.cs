using System.Collections;
using BattleSystem;

namespace Qel.View.Action;

public class BattleGameCompetitionPVP(ViewSystem viewSystem) : RoomBattleView(viewSystem, eMainViewType.BattleCompetitionPVPView)
{
    public override IEnumerator OnEntered(object? data) => Start<CompetitionPVPBattleGame>(IsSimulator);
}
