using System.Collections;
using Host.Desktop;
using Qel.Shared;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Events : JourneyFeature
{
    /// <summary>"event KIND COUNT", "deed CONTENTS COUNT" and "visits DAYS".</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["event"] = static (player, n) => EventCounts.Add(player, n[1], (EventData)n[0]),
        ["deed"] = static (player, n) => player.Count((AchievementContents)n[0], n[1]),
        ["visits"] = static (player, n) => Attendance.Today(player).MonthCnt = n[0],
    };

    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("draw", words => Draw(script, (int)InputScript.Number(words[0])));
        script.Add("event", words => Choose(script, words[0]));
        script.Add("lap", _ => Lap(script));
    }

    /// <summary>The menu has entries only for what is in sight.</summary>
    private static IEnumerable Choose(InputScript script, string title)
    {
        const int MostTurns = 30;
        string entry = $"uEventPopup_Main_MenuSlot/{title}";
        yield return script.Do("see uEventPopup_Main_MenuSlot");
        for (int turns = 0; turns < MostTurns && ScreenElements.Find(entry).Count == 0; turns++) yield return script.Do("scroll menuScroll_ -3");
        yield return script.Do("wait 0.5");
        yield return script.Do($"press {entry}");
        yield return script.Do($"see rawImage_/{title}");
    }

    private static IEnumerable Draw(InputScript script, int cells)
    {
        for (int i = 0; i < cells; i++)
        {
            yield return script.Do("press uEventPopup_DrawingBoard/OnReward");
            yield return script.Do("press uRewardPopup/closeBtn_");
        }
    }

    private static IEnumerable Lap(InputScript script)
    {
        var record = Qel.Logics.Event.instance.GetEventProgress(EventData.BlueMarbleEvent)!;
        for (int laps = record.TurnCount; record.TurnCount == laps;)
            foreach (string button in (string[])["OnDice", "OnSkip", "uRewardPopup/closeBtn_"]) yield return script.Do($"press {button}");
    }
}
