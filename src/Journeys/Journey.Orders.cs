using System.Collections;
using System.Globalization;
using Host;
using Host.Desktop;
using Qel;
using Qel.Scene;
using Server;
using static Host.Desktop.ScriptOrders;

namespace Journeys;

/// <summary>The orders that know the game.</summary>
public sealed partial class Journey
{
    private const float RoadTime = 60, MotionTime = .7f, MostNews = 5;
    private const int FramesOfFilm = 12;
    private const string TitleButton = "touchBtn_";

    /// <summary>More than the first log-in of the copied installation took.</summary>
    private static readonly TimeSpan sinceFirstLogIn = TimeSpan.FromMinutes(2);

    private Belongings? believed;

    private static bool IsAtRest => !UIBlocking.IsBlock && SceneManager.instance is { transaction: false };

    internal static bool IsInTown => IsAtRest && SceneManager.instance is { current: eScene.lobby, currentScene.currentView: eMainViewType.TownView }
        && UILayerSystem.GetTopItem() is uTownManager or uUserBaseInfo;

    private void AddOrders()
    {
        Add("start", words => Start(words[0]));
        Add("give", words => Change(player => Alter(player, "give", words)));
        Add("set", words => Change(player => Alter(player, "set", words)));
        Add("allow", words => faults.Allow(words[0].Trim('"')));
        Add("korean", static _ => DesignConfig.GlobalDataConfig.Language = eLocalize.kor);
        script.Add("clock", words => MoveClock(words[0]));
        script.Add("name", words => ChooseName(words[0]));
        script.Add("restart", words => Restart(leavesOpen: words is ["open"]));
        script.Add("greetings", _ => LogInGreeted());
        script.Add("town", _ => GoToTown());
        script.Add("shot", words => TakePicture(words[0], atOnce: words is [_, "now"]));
        script.Add("film", words => TakeFilm(
            words[0],
            words.Length > 1 ? InputScript.Number(words[1]) : .2f,
            words.Length > 2 ? (int)InputScript.Number(words[2]) : FramesOfFilm
        ));
        script.Add("shows", words => Prove(words[0]));
        script.Add("owns", words => Owns(string.Join(' ', words[..^1]), words[^1]));
        script.Add("wander", words => Wander((int)InputScript.Number(words[0]), (int)InputScript.Number(words[1]), words.ElementAtOrDefault(2)));
        script.Add("tap", static words => Tap(words[0], words.ElementAtOrDefault(1) ?? ""));
        script.Add(LastOrder, _ => CheckBelongings());
        AddMishaps();
        AddOrdersForSeveral();
        if (asGuest is not null) AddGuestOrders();
        foreach (var feature in JourneyFeature.All) feature.AddOrders(script, Game);
    }

    private void Add(string name, Action<string[]> act) => script.Add(name, words =>
    {
        act(words);
        return Array.Empty<object>();
    });

    private void Start(string kind)
    {
        if (kind is "title" or "opening")
        {
            Game.Teaches = kind == "opening";
            Game.Start();
            return;
        }
        Game.Pass(sinceFirstLogIn);
        if (kind == "veteran") Change(Veteran.Make);
    }

    private void Change(Action<Player> change)
    {
        CloseOwnGame();
        Game.Change(change);
    }

    private static void Alter(Player player, string order, string[] words)
    {
        if (order == "give") JourneyFeature.Give(player, words);
        else SetField(player, words[0], words[1]);
    }

    private static void SetField(Player player, string name, string value)
    {
        object record = typeof(Qel.Shared.User).GetProperty(name) is null ? player.Profile : player.User;
        var field = record.GetType().GetProperty(name) ?? throw new ScriptException($"Neither the player's record nor the profile has a field '{name}'.");
        field.SetValue(record, Convert.ChangeType(value, field.PropertyType, CultureInfo.InvariantCulture));
    }

    private IEnumerable MoveClock(string span)
    {
        Game.Clock.Advance(TimeSpans.Read(span));
        AuthNetwork.LogonTime += TimeSpans.Read(span);
        Game.Servers.CatchUp();
        Present.ForEach(guest => guest.Order($"later {span}"));
        yield return UntilDone(Present);
        yield return HearOfNewTime();
    }

    /// <summary>What the servers announce makes the client ask on its own, and a press in the middle of that would be lost.</summary>
    private IEnumerable HearOfNewTime()
    {
        linkSync.WaitForLinks(withLobby: true);
        yield return null;
        for (float end = Host.Clock.RealTime + MostNews; UIBlocking.IsBlock && Host.Clock.RealTime < end;) yield return null;
    }

    private IEnumerable ChooseName(string name)
    {
        yield return script.Do($"press inputFieldNickname_ {RoadTime}");
        yield return script.Do($"type {name}");
        yield return script.Do("key Enter");
        if (!Game.Teaches) yield return UntilTitle();
    }

    private static IEnumerable UntilTitle() =>
        Until(static () => ScreenElements.Find(TitleButton).Exists(static button => ScreenElements.Reach(button) is not null), "The title doesn't let the player in", RoadTime);

    private IEnumerable Restart(bool leavesOpen = false)
    {
        CloseOwnGame();
        areGuestsHeld = true;
        Game.Start();
        yield return leavesOpen ? EnterLobby() : GoToTown();
        areGuestsHeld = false;
    }

    private IEnumerable EnterLobby()
    {
        yield return script.Do($"press {TitleButton} {RoadTime}");
        yield return Until(static () => IsAtRest && SceneManager.instance!.current == eScene.lobby, "The lobby doesn't come to rest", RoadTime);
    }

    /// <summary>All other log-ins go without the boards of attendance and the events.</summary>
    private IEnumerable LogInGreeted()
    {
        if (Game.IsPlaying) Game.Close();
        isGreeted = true;
        Game.Start();
        yield return script.Do($"press {TitleButton} {RoadTime}");
        yield return Until(static () => IsAtRest && SceneManager.instance!.current == eScene.lobby && !Flag.IsOn(eFlag.attendance_flag), "Nobody greets", RoadTime);
        isGreeted = false;
    }

    /// <summary>From the title or from anywhere in the lobby, past whatever opens on the way.</summary>
    private IEnumerable GoToTown()
    {
        if (SceneManager.instance is not { current: eScene.lobby or eScene.battle }) yield return script.Do($"press {TitleButton} {RoadTime}");
        for (int backs = 0; backs < 12; backs++)
        {
            yield return Until(static () => IsAtRest && SceneManager.instance!.current == eScene.lobby, "The lobby doesn't come to rest", RoadTime);
            yield return Wait(.3f);
            if (IsInTown) yield break;
            if (IsAtRest) yield return script.Do("key Escape");
        }
        throw new ScriptException($"Esc doesn't lead to the town.{ScreenElements.Describe()}");
    }

    /// <summary>Takes as long without a window, so that both runs see the same.</summary>
    private IEnumerable TakePicture(string name, bool atOnce = false)
    {
        if (!atOnce) yield return Wait(MotionTime);
        yield return Window.IsOpen ? Shoot(PictureFile(name)) : null;
    }

    private IEnumerable TakeFilm(string name, float interval, int frames)
    {
        for (int frame = 0; frame < frames; frame++)
        {
            yield return TakePicture(name, atOnce: true);
            yield return Wait(interval);
        }
    }

    private string PictureFile(string name) => Path.Combine(pictures!, $"{Signature}{++shots:00}-{name}.png");

    private static IEnumerable Owns(string what, string amount)
    {
        string Found() => Belongings.OfClient().GetValueOrDefault(what, "0");
        for (float end = Host.Clock.RealTime + 5; Found() != amount;)
        {
            if (Host.Clock.RealTime > end) throw new ScriptException($"It is {Found()}.");
            yield return Wait(.2f);
        }
    }

    /// <summary>The guests leave when they have made theirs.</summary>
    private IEnumerable CheckBelongings()
    {
        var present = Present;
        present.ForEach(static guest => guest.Order("recall"));
        yield return Recall();
        yield return UntilDone(present);
        Game.IsTimeStopped |= believed is not null;
        present.ForEach(static guest => guest.Order("compare"));
        yield return UntilDone(present);
        present.ForEach(static guest => guest.Kill());
        Game.HasGuests = false;
        yield return CompareWithLogIn();
        Game.IsTimeStopped = false;
    }

    private IEnumerable Recall()
    {
        believed = null;
        yield return Until(static () => !UIBlocking.IsBlock, "Input stays blocked");
        if (QelLogic.UserData != eUserData.complete) yield break;
        yield return HearServerOut();
        believed = Belongings.OfClient();
    }

    private IEnumerable CompareWithLogIn()
    {
        if (believed is null) yield break;
        Game.Close();
        Game.Start();
        yield return Until(static () => QelLogic.UserData == eUserData.complete, "A fresh log-in doesn't get through", RoadTime);
        yield return HearServerOut();
        if (believed.DifferencesTo(Belongings.OfClient()) is [_, ..] differences)
            throw new ScriptException($"The client believed otherwise than a fresh log-in tells:\n  {string.Join("\n  ", differences.Take(20))}");
    }

    /// <summary>Answers keep their order, so all pushes that were under way are here after this.</summary>
    private static IEnumerable HearServerOut()
    {
        ClientCoroutine.Start(ProtocolLobby.CheckRedirector, 1);
        yield return Wait(.1f);
    }
}
