/*
 * Shows the chapter map with one stage chosen. OnEnter loads the icons and the records, takes the
 * stage from its data or from LastPlayed, sets the difficulty, and only then opens the map and
 * points it at that stage.
 */
using System.Collections;
using Qel.Flags.Logic;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using Rendering;
using SelectDungeonData = Qel.Logics.Dungeon.SelectDungeonData;

namespace Qel.View.Action;

/// <summary>The map of the story's chapters, with one stage chosen.</summary>
public class Chapter : LobbyView
{
    private const int FirstStage = GameConsts.World1_StartDungeonIndex;

    public Chapter(ViewSystem viewSystem) : base(viewSystem, eMainViewType.ChapterView, eUIType.lobby_WorldChapter)
    {
        renderType = ZoneType.ChapterMap;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        var icons = QelAsync.Pop();
        qelResource.LoadAssetAsync(Icon.GetBundlePrefabPath(DungeonTable.GetData(FirstStage).IconFolder), icons);
        while (!icons.isDone) yield return null;
        // The operation goes back to its pool only when the load is done, since until then the
        // load still uses it.
        icons.PushSelf();

        yield return QelLogic.CoRequestLogicDatas(eDataType.DungeonRecords | eDataType.ChapterRecords);
        // Anything that isn't a SelectDungeonData, null included, falls back to the last stage
        // played.
        var chosen = data as SelectDungeonData ?? LastPlayed();
        DungeonDifficulty.SetDifficulty(DungeonType.Normal, chosen.Difficulty);

        uChapterMap_New? map = null;
        yield return OpenAndWait<uChapterMap_New>(null, opened => map = opened);
        yield return null;
        // The map arrives through the callback above and stays null if that is not called.
        if (map != null) map.Init(chosen.ChapterIndex, chosen.DungeonIndex);
    }

    /// <summary>In later worlds not beyond the last stage that is open.</summary>
    private static SelectDungeonData LastPlayed()
    {
        var last = new SelectDungeonData(Dungeon.instance.LastSelectedNormalDungeonIndex);
        int world = Common.GetWorld(last.ChapterIndex);
        // World 1 is returned without the check against the last open stage.
        if (world <= 1) return last;
        int open = Dungeon.GetLastDungeonIndex(world);
        // If stage 205 is the last open one, a remembered 210 becomes 205, while 203 stays.
        return open < last.DungeonIndex ? new SelectDungeonData(open) : last;
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterCampaign");
        PlayLog.Event("EnterCampaign");
        return PlayLobbyMusicAndWait();
    }

    public override void OnExit()
    {
        base.OnExit();
        UIManager.CloseUI(eUIType.lobby_ContentTopFrame);
    }
}
