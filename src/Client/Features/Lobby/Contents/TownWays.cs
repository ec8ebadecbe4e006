using Qel.Helpers;
using Qel.Logics;
using Qel.Scene;
using Qel.Shared;

/// <summary>What the town's buttons have in common: whether a content may be entered now, and what the player hears otherwise.</summary>
internal static class TownWays
{
    /// <summary>Says that a content isn't there yet.</summary>
    public const int NotYet = Texts.NotWrittenYet;

    public static bool IsIn(eMainViewType view) =>
        SceneManager.instance is { } scenes && scenes.currentScene is { } scene && scene.currentView == view;

    public static bool IsOffered(TownContentsTable row)
    {
        if (!row.OpenFlag) Dialog.Note(NotYet);
        return row.OpenFlag;
    }

    /// <summary>Whether the server hasn't closed a content.</summary>
    public static bool IsSwitchedOn(TownContentsTable row) => IsSwitchedOn(row.eTownContents);

    public static bool IsSwitchedOn(TownContents content)
    {
        if (ContentHelper.CheckContentState(content) != eContentState.NotOpen) return true;
        ContentHelper.ShowClosedByServer();
        return false;
    }

    /// <summary>Nobody leaves the arrangement of his heroes with an empty party.</summary>
    public static bool HasFullParties()
    {
        if (!IsIn(eMainViewType.FormationView) || Party.instance.CheckAnyPartyEmpty()) return true;
        Dialog.Note(Texts.EveryPartyNeedsHero);
        return false;
    }

    public static void Open(TownContentsTable row)
    {
        Notification.instance.SetOpenTownContentsNoti(row.eTownContents, false);
        ContentHelper.OpenContens(row.eTownContents, null);
    }

    public static void TellNeededStage(TownContentsTable row) =>
        Dialog.Note(string.Format(Texts.ClearStageFirst.zorSystemString(), StageInWorld(row.NeedDungeon)));

    /// <summary>Where the story goes on: the stage after the furthest one, and its world.</summary>
    public static (string World, string Stage) NextStage() =>
        DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.RecommendNormalDungeonIndex) is { } next
            ? (StageTexts.World(Common.GetDungeonWorld(next.Index)), $"{StageOf(next.Index)}  {next.DungeonName.zorLevelString()}")
            : ("", "");

    /// <summary>For places that say nothing of the world: the later ones are named.</summary>
    public static string StageInWorld(int dungeon) =>
        Common.GetDungeonWorld(dungeon) is > 1 and var world ? $"{StageTexts.World(world)} {StageOf(dungeon)}" : StageOf(dungeon);

    /// <summary>Chapter and stage, as the player knows them.</summary>
    public static string StageOf(int dungeon) => $"{Common.GetDungeonChapter(dungeon)}-{Common.GetDungeonStage(dungeon)}";
}
