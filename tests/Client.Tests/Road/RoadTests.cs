/*
 * Plays the client from its start into the town against servers that run in the same test. The
 * constructor copies the patch files and starts the servers; Begin or ReachTown then starts the
 * game, and the tests act through keys and pointer alone wherever a player would. Press and Settle
 * wait for the game instead of counting on fixed times, so they have to stand between actions that
 * open or close something. The alerts that the game raises are gathered in a list.
 */
using System.Globalization;
using System.Numerics;
using Client.Tests.Assets;
using Host;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using Server;

namespace Client.Tests.Road;

/// <summary>The way of a player from the start of the program into the town, with the servers that the game brings along.</summary>
public sealed class RoadTests : ClientWorld
{
    private readonly string patches;
    private StandIn servers;
    private readonly List<string> alerts = [];

    public RoadTests()
    {
        GameFiles.Use();
        patches = Path.Combine(Folder, "..", "patch");
        // A copy, because one test destroys the archives.
        Journeys.SharedFiles.Copy(Journeys.SharedFiles.Patches, patches);
        servers = Serve();
    }

    public override void Dispose()
    {
        // First, or they would save the leaving player into the folder while it is being deleted.
        servers.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Being in the lobby scene is not enough: the change of scenes must be over, the town in view
    /// and the input free.
    /// </summary>
    private static bool InTown => Qel.Scene.SceneManager.instance is { current: eScene.lobby, transaction: false } scenes
        && scenes.currentScene!.currentView == eMainViewType.TownView && !UIBlocking.IsBlock;

    [Fact]
    public void A_broken_table_archive_ends_in_an_alert()
    {
        // Begins like a zip file but has no contents, so the failure comes when the archive is
        // read.
        foreach (string archive in Directory.GetFiles(Path.Combine(patches, "Data", "patch"), "*.zip")) File.WriteAllText(archive, "PK, but nothing more");
        Begin();
        Press(nameof(uPopupCommon.OnConfirm));
        Assert.Equal(["The download failed. The game will try again.\n\nError (-1002)"], alerts);
        PlayUntil(static () => SceneManager.instance!.current == eScene.intro);
    }

    [Fact]
    public void Packs_from_a_network_come_with_the_players_consent_and_a_little_game()
    {
        Begin();
        ChooseName("Marigold");
        // Set once the game is running, so that even packs from the local servers count as a
        // download that needs consent.
        Qel.Patch.PatchSystem.Instance!.setting.AsksBeforeDownload = true;
        foreach (string button in (string[])[nameof(uMiniGame.OnClickStart), nameof(uPopupCommon.OnConfirm)]) Press(button);
        PlayUntil(static () => SceneObject.Find("skipDesc") != null);
        Press("skipButton");
        Press("touchBtn_");
        PlayUntil(static () => InTown);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_the_options_open_lies_above_them()
    {
        ReachTown("Marigold");
        Press("options");
        Settle();
        Press("tabToggles4");
        foreach (string way in (string[])[nameof(uGameOption_System.OnGuidePopup), nameof(uGameOption_System.OnCoupon), nameof(uGameOption_System.OnLanguage)])
        {
            Press(way);
            Settle();
            // Buttons lists what can be pressed now, so a button of the options in it would mean
            // that the new window lies below them.
            Assert.DoesNotContain(Buttons(), static b => b.GetComponentInParent<uGameOption>() != null);
            Back();
        }
    }

    [Fact]
    public void The_town_goes_on_when_the_lobby_comes_back_and_offers_the_restart_when_it_doesnt()
    {
        ReachTown("Marigold");
        // Read while the servers still run, because the client will look for them at the same
        // ports.
        int[] ports = [PortOf(servers.Gateway), NetDevice.instance!.SessionClient.RemotePort];
        servers.Dispose();
        // The ports stay held until the client has noticed the loss and the new servers have been
        // started on them.
        using (new Net.HeldPort(ports[0]))
        using (new Net.HeldPort(ports[1]))
        {
            PlayUntil(static () => !NetDevice.instance!.SessionClient.Connected);
            servers = Serve(ports[0], ports[1]);
        }
        PlayUntil(static () => AuthNetwork.Authenticated && InTown);

        // One question, and no alert of the gateway, which is gone too.
        servers.Dispose();
        Press(nameof(uPopupCommon.OnConfirm));
        Assert.Empty(alerts);
        PlayUntil(static () => SceneManager.instance!.current == eScene.intro);
    }

    [Fact]
    public void Every_button_of_the_town_answers_and_leads_back()
    {
        ReachTown("Marigold");
        // Past the three boards of attendance and the events.
        for (int popups = 0; popups < 4; popups++)
        {
            PlayUntil(static () => InTown && !IsHome);
            Back();
            Settle();
        }
        PlayUntil(static () => IsHome);
        // Names are kept instead of buttons, since a window may rebuild its buttons; each is
        // looked up again before its turn.
        string[] ways = [.. Buttons().Select(static b => b.Name).Distinct()];
        // Guards against a list that is nearly empty, with which the loop would pass without
        // testing much.
        Assert.True(ways.Length > 20, string.Join(", ", ways));
        foreach (string way in ways)
        {
            // A button may have gone after an earlier one was pressed; it is then passed over.
            if (Buttons().FirstOrDefault(b => b.Name == way) is not { } button) continue;
            Logged.Clear();
            var before = Seen();
            PressAt(button.Rect.ScreenCenter);
            Settle();
            Assert.Empty(Errors);
            // A press has an effect if the list of visible elements differs afterwards. The dots
            // are exempt from this.
            Assert.False(way != "dot" && before.SequenceEqual(Seen()), $"{way} does nothing.");
            for (int tries = 0; !IsHome; tries++)
            {
                Assert.True(tries < 6, $"{way} doesn't lead back.");
                Back();
            }
        }
    }

    private static bool IsHome => InTown && UILayerSystem.GetTopItem() is uTownManager or uUserBaseInfo;

    /// <summary>The buttons that a player could press now.</summary>
    private static IEnumerable<Button> Buttons() => SceneObject.FindAll<Button>().Where(static b => IsInReach(b.SceneObject));

    /// <summary>
    /// The click at the centre must arrive at this very element, so one that is covered or off the
    /// screen doesn't count.
    /// </summary>
    private static bool IsInReach(SceneObject element) => Pointers.Handler<IPointerClick>(Pointers.Find(element.Rect.ScreenCenter)) == element;

    private static string[] Seen() => [.. Scenes.Walk().Where(static o => o is { ActiveInHierarchy: true, Transform: UIRect }).Select(static o => o.Name)];

    private static void Settle()
    {
        // The steps come first, because a block or a change of scenes may begin a little after the
        // press; asking at once could find the game still idle.
        Step(30);
        PlayUntil(static () => !UIBlocking.IsBlock && !SceneManager.instance!.transaction);
    }

    private static void Back()
    {
        Hit(Key.Escape);
        Settle();
    }

    private static void Hit(Key key)
    {
        Controls.InjectKey(key, true);
        Step();
        Controls.InjectKey(key, false);
    }

    private static int PortOf(string address) => int.Parse(address.Split(':')[1], CultureInfo.InvariantCulture);

    /// <summary>
    /// The data folder is the same for every start, so servers started again still know the player.
    /// Keys and address belong to the new servers and must be handed to the client before it
    /// connects.
    /// </summary>
    private StandIn Serve(int gateway = 0, int lobby = 0)
    {
        var opened = StandIn.Start(new() { DataFolder = Path.Combine(Folder, "..", "server"), PatchFolder = patches, GatewayPort = gateway, LobbyPort = lobby });
        ClientLinkStrategy.UseKeys(opened.ClientKey, opened.ServerKey);
        ServerHosts.DevelopmentGateway = opened.Gateway;
        return opened;
    }

    private void Begin()
    {
        // Registered before the game starts, so that no early alert is missed.
        OpenMessageBox.Regist(message => alerts.Add(((OpenMessageBox)message).message));
        GameStart.Run();
    }

    private void ReachTown(string? newName = null)
    {
        Begin();
        if (newName is not null) ChooseName(newName);
        Press("touchBtn_");
        PlayUntil(static () => InTown);
    }

    /// <summary>With the keyboard alone.</summary>
    private static void ChooseName(string name)
    {
        PlayUntil(static () => SceneObject.FindFirst<InputField>() is { IsFocused: true } && !UIBlocking.IsBlock);
        Controls.InjectText(name);
        Step();
        Hit(Key.Enter);
    }

    /// <summary>Waits until a player could press that element, then does it.</summary>
    private static void Press(string name)
    {
        SceneObject? element = null;
        // The element is found and kept in the same check, so the one pressed is the one that was
        // within reach.
        PlayUntil(() => (element = Scenes.Walk().FirstOrDefault(o => o.Name == name && o.ActiveInHierarchy && IsInReach(o))) != null);
        PressAt(element!.Rect.ScreenCenter);
    }

    private static void PressAt(Vector2 place)
    {
        // Pressing and letting go fall into separate steps, so that the game sees both.
        Controls.InjectPointer(Pointer.Mouse, place, PointerPhase.Began);
        Step();
        Controls.InjectPointer(Pointer.Mouse, place, PointerPhase.Ended);
        Step();
    }
}
