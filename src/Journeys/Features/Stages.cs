/*
 * Records stages as won on the server and plays the next one by script, from the town and back.
 * GoOnward presses its way into the battle, takes its pictures and hands over to GoHomeward, which
 * also serves as an order of its own. That one asks WayOn which window of waysOn can be pressed,
 * presses it and asks again until the town is reached. Clear does the recording, for the gift as
 * well as for a veteran.
 */
using System.Collections;
using Host.Desktop;
using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Stages : JourneyFeature
{
    /// <summary>What a victory shows one after the other, up to the town. A party that falls before is revived.</summary>
    private static readonly (string Window, string Way)[] waysOn =
    [
        (nameof(uBattleResult_Fail), "OnClick_Revival"),
        (nameof(uDialogue), "OnDialogueClose"),
        (nameof(uBattleResult_RewardPopup), "OnClose"),
        (nameof(uUserLevelUpEvent), "OnClose"),
        (nameof(uContentsOpenPopup), "okBtnObj_"),
        (nameof(uBattleResult_Victory), "OnGoToTown"),
    ];

    /// <summary>"cleared STAGE [STARS]": a stage of the story comes with all those before it in its world.</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["cleared"] = static (player, n) => Clear(player, n[0], n.Length > 1 ? n[1] : DungeonRules.MostStars),
    };

    /// <summary>
    /// Each call covers the world of its own stage only, if that is a normal one, so both are
    /// needed.
    /// </summary>
    public override void Equip(Player veteran)
    {
        Clear(veteran, GameConsts.World2_OpenCondition, DungeonRules.MostStars);
        Clear(veteran, GameConsts.World3_OpenCondition, DungeonRules.MostStars);
    }

    public override void List(Belongings owned)
    {
        // These are the game's own records, not the server's.
        foreach (var record in Qel.Logics.Dungeon.instance.DungeonRecords)
        {
            owned.Note($"stars {record.DungeonId}", record.Stars);
            owned.Note($"wins {record.DungeonId}", record.Clearance);
        }
    }

    public override void AddOrders(InputScript script, Installation game)
    {
        // "onward NAME" alone plays with "round 3" and "wait 2".
        script.Add("onward", words => GoOnward(script, words[0], words.ElementAtOrDefault(1) ?? "3", words.ElementAtOrDefault(2) ?? "2"));
        script.Add("homeward", words => GoHomeward(script, words[0]));
    }

    /// <summary>From the town into the stage that comes next, and back with the victory.</summary>
    private static IEnumerable GoOnward(InputScript script, string name, string round, string seconds)
    {
        yield return script.Do("press OnAdventure 60");
        yield return script.Do($"press {nameof(uChapterMap_New)}/OnEnter 30");
        yield return script.Do("press OnGameStart 30");
        yield return script.Do("see OnDialogueClose 90");
        yield return ReadWords(script, $"{name}-words");
        yield return script.Do($"round {round}");
        yield return script.Do($"wait {seconds}");
        yield return script.Do($"shot {name} now");
        yield return GoHomeward(script, name);
    }

    /// <summary>A click writes the first speech to its end.</summary>
    private static IEnumerable ReadWords(InputScript script, string picture)
    {
        yield return script.Do("see uDialogueBox 30");
        yield return script.Do("press touch_");
        yield return script.Do($"shot {picture}");
        yield return script.Do("press OnDialogueClose");
    }

    private static IEnumerable GoHomeward(InputScript script, string name)
    {
        while (true)
        {
            // The town also ends the wait, since there no window may be left to press.
            yield return ScriptOrders.Until(static () => Journey.IsInTown || WayOn() is not null, "Nothing leads on to the town", 300);
            // Until doesn't hand on what it found, so both questions are asked again. A null from
            // WayOn doesn't match the pattern and ends the loop too.
            if (Journey.IsInTown || WayOn() is not var (window, way)) break;
            if (window == nameof(uDialogue))
            {
                // ReadWords closes the dialogue itself, so the press below must be skipped.
                yield return ReadWords(script, $"{name}-end");
                continue;
            }
            if (window != nameof(uBattleResult_RewardPopup)) yield return script.Do($"shot {name}-{window}");
            yield return script.Do($"press {window}/{way}");
            if (window != nameof(uBattleResult_Fail)) continue;
            // A revival asks for confirmation. The window of the defeat must then be gone before
            // the next round, because it stands first in waysOn and would be pressed again.
            yield return script.Do("press uPopupCommon/OnConfirm");
            yield return script.Do($"gone {window}");
        }
        yield return script.Do($"shot {name}-town");
    }

    /// <summary>
    /// If several windows are open, the order of waysOn decides. A button counts only when Reach
    /// finds something for it, not by merely existing. The cast to a nullable pair lets
    /// FirstOrDefault answer null instead of a pair of nulls.
    /// </summary>
    private static (string Window, string Way)? WayOn() => waysOn.Select(static way => ((string, string)?)way)
        .FirstOrDefault(static way => way is var (window, button) && ScreenElements.Find($"{window}/{button}").Exists(static o => ScreenElements.Reach(o) is not null));

    private static void Clear(Player player, int last, int stars)
    {
        // A normal stage starts the range at its world's first stage; any other kind stands alone.
        // If the world began at 101, a last stage of 103 would cover 101 to 103.
        int first = DungeonTable.GetData(last).eDungeonType == DungeonType.Normal ? DungeonRules.FirstStage(Common.GetDungeonWorld(last)) : last;
        // Stages already cleared are passed over, whatever stars they have, so asking for more
        // stars doesn't raise theirs.
        foreach (var stage in DungeonTable.table_.Values.Where(row => row.Index >= first && row.Index <= last && !player.HasCleared(row.Index))) player.RecordWin(stage, stars);
    }
}
