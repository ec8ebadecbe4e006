using DesignConfig;
using Halvex;
using Host;
using Qel.Shared;
using Qel.Tables;
using Gauge = Qel.Logics.Event.FillGaugeEventType;

namespace Client.Tests.UI;

/// <summary>Opens every kind of window as the game does and looks it over in both languages and on screens of all shapes.</summary>
public class EveryWindowTests(EveryWindowTests.Game game) : IClassFixture<EveryWindowTests.Game>
{
    public static TheoryData<eUIType> Built => [.. WindowSamples.Built];

    [Theory]
    [MemberData(nameof(Built))]
    public void Opens_fits_every_screen_and_closes(eUIType type)
    {
        var faults = game.LookOver(() => Game.Open(type));
        if (faults.Count > 0) Assert.Fail(string.Join('\n', faults.Select(static f => $"{f.Key} ({f.Value})")));
    }

    public static TheoryData<string> Parts => [.. WindowSamples.Parts];

    [Theory]
    [MemberData(nameof(Parts))]
    public void Parts_of_windows_fit_too(string path)
    {
        var faults = game.LookOver(() => Game.OpenPart(path));
        if (faults.Count > 0) Assert.Fail(string.Join('\n', faults.Select(static f => $"{f.Key} ({f.Value})")));
    }

    [Fact]
    public void Every_host_and_every_beaten_boss_is_seen_where_he_belongs()
    {
        Assert.NotNull(game);
        var hosts = EventAdminTable.table_.Values.Where(static row => row.eEventData != EventData.Mission_FullMoon).Select(EventScenes.Of)
            .Concat(Enum.GetValues<Gauge>().Select(EventScenes.Of)).Concat(Enum.GetValues<ShopType>().Select(EventScenes.KeeperOf)).Distinct()
            .Select(static scene => PictureKinds.EventHost.Of($"{scene.Place}/{scene.Model}+{scene.Pose}").Name);
        DungeonType[] raids = [DungeonType.Raid, DungeonType.Guild_Raid, DungeonType.WorldRaid, DungeonType.Subjugation];
        var bosses = DungeonTable.table_.Values.Where(row => raids.Contains(row.eDungeonType)).Select(static row => new RaidBoss(row))
            .Select(static boss => PictureKinds.FallenBoss.Of($"{boss.Dungeon.DungeonResources}/{boss.Skin.Model}+m_knight_fire_101+m_bard_wood_404").Name).Distinct();
        Assert.Empty(hosts.Concat(bosses).SelectMany(PeopleCheck.Find));
    }

    /// <summary>One world for all windows, so that tables and texts are read once.</summary>
    public sealed class Game : WindowWorld
    {
        private static readonly eLocalize[] languages = [.. TextLanguage.Written.Select(static language => language.Number)];
        private static readonly (int Width, int Height)[] screens = [(1280, 720), (2400, 1080), (1024, 768), (960, 540)];

        public Game()
        {
            PeopleCheck.Prepare();
            string folder = Path.Combine(AppContext.BaseDirectory, "World") + "/";
            DataHost.DocumentsFolder = () => folder;
            for (var loading = TableManager.CoLoadTables(); loading.MoveNext();) Thread.Sleep(1);
            foreach (var language in languages)
            {
                StringTable.Init(language);
                StringTable.LoadStringTable();
            }
        }

        /// <summary>What is wrong with a window, and where that was first seen.</summary>
        public Dictionary<string, string> LookOver(Func<UIBase> open)
        {
            var faults = new Dictionary<string, string>();
            Logged.Clear();
            try
            {
                foreach (var language in languages)
                {
                    GlobalDataConfig.Language = language;
                    StringTable.Init(language);
                    Screen.Resize(1280, 720);
                    var window = open();
                    foreach (var (width, height) in screens)
                    {
                        Screen.Resize(width, height);
                        Step(2);
                        foreach (string fault in WindowCheck.Find(window.SceneObject)) faults.TryAdd(fault, $"{language}, {width} x {height}");
                    }
                    foreach (string caption in language != eLocalize.eng ? Unwritten(window) : []) faults.TryAdd(caption, $"{language}: no text in content/ui");
                    foreach (string ground in Unpainted(window)) faults.TryAdd(ground, "nobody paints it");
                    foreach (string fault in PeopleCheck.Find(window)) faults.TryAdd(fault, $"{language}");
                    foreach (string part in UnderToast(window)) faults.TryAdd($"a toast covers {part}", $"{language}");
                    Close(window);
                }
                foreach (string error in Errors) faults.TryAdd(error, "logged");
                return faults;
            }
            finally { Forget(); }
        }

        /// <summary>The next window is to find neither this one, where it failed, nor a request of its, which nobody answers here.</summary>
        private static void Forget()
        {
            WaitForEvent.ExpireAll();
            Step();
            // The splash has the title made ready behind it.
            if (LoginAniEventReceiver.instance is { } title && title != null) HostObject.DestroyNow(title.SceneObject);
            UISystem.CleanUp();
            Step();
        }

        public static UIBase Open(eUIType type)
        {
            UIBase? window = null;
            bool told = false;
            WindowSamples.Open(type, opened => (window, told) = (opened, true));
            StepUntil(() => told);
            // Entrances are over after a second.
            Step(50);
            Assert.NotNull(window);
            Assert.True(window.IsShow);
            Assert.False(UIBlocking.IsBlock);
            return window;
        }

        public static UIBase OpenPart(string path)
        {
            SceneObject? window = null;
            WindowSamples.OpenPart(path, opened => window = opened);
            StepUntil(() => window != null);
            Step(50);
            return window!.GetComponent<UIBase>()!;
        }

        private static void Close(UIBase window)
        {
            if (window.LoadParam is null) HostObject.DestroyNow(window.SceneObject);
            else UIManager.CloseUI(window);
            Step();
            Assert.False(window != null && window.IsOpen);
            UISystem.CleanUp();
            Step();
        }

        private static IEnumerable<string> UnderToast(UIBase window)
        {
            // Nothing is pressed on the board before a match, so nothing is answered there.
            if (window is uPopupSimple or uArena_lobby_Matching || window.LoadParam is null) return [];
            Screen.Resize(1280, 720);
            Step(2);
            uPopupSimple.ShowSimplePopup(Texts.MessageTooLong);
            Step(2);
            var toast = UIManager.GetUI(eUIType.common_PopupSimple)!;
            var plate = ((UIRect)toast.GetComponentInChildren<SizeFitter>()!.Transform).CanvasArea;
            var covered = window.GetComponentsInChildren<Graphic>()
                .Where(part => (part is Text { Content: not "" } || part.GetComponent<Button>() != null)
                    && Canvas.SeenPart(part.Rect) is { Width: > 0 and < 400, Height: > 0 and < 80 } seen && seen.Overlaps(plate))
                .Select(static part => part.SceneObject.Name + " " + Canvas.SeenPart(part.Rect)).ToList();
            UIManager.CloseUI(toast);
            return covered;
        }

        private static IEnumerable<string> Unpainted(UIBase window) =>
            window.GetComponentsInChildren<Image>(includeInactive: true).Select(static image => image.Sprite?.Name ?? "")
                .Where(static name => name.StartsWith("panel/", StringComparison.Ordinal) && !Art.Painting.Panels.Names.Contains(name["panel/".Length..])
                    || name.StartsWith(PictureKind.Folder, StringComparison.Ordinal) && PictureKinds.Of(name) is null);

        private static IEnumerable<string> Unwritten(UIBase window) =>
            window.GetComponentsInChildren<Text>().Where(static t => t.Caption?.Split('.', 2) is [var owner, .. var member] && Captions.Source!(owner, string.Concat(member)) is null)
                .Select(static t => $"{t.Caption} ('{t.Content}')");
    }
}
