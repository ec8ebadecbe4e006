using System.Collections;
using Qel.Flags.Logic;

namespace Qel.View.Action;

/// <summary>The achievements, beside a figure that stands in a place of its own.</summary>
public class Achievement(ViewSystem viewSystem) : LobbyView(viewSystem, eMainViewType.AchievementView, eUIType.lobby_Achievement)
{
    public override IEnumerator OnEnter(object? data)
    {
        yield return QelLogic.CoRequestLogicDatas(eDataType.DungeonRecords | eDataType.ChapterRecords);
        yield return LoadSceneAsset("achievementview", findView: true);
        Open();
    }

    public override IEnumerator OnEntered(object? data) { yield break; }
}
