using System.Text.RegularExpressions;
using DesignConfig;
using Halvex;
using Host;
using Qel.Tables;

namespace Client.Tests.UI;

/// <summary>Opens every kind of window as the game does and looks it over in both languages and on screens of all shapes.</summary>
public partial class EveryWindowTests(EveryWindowTests.Game game) : IClassFixture<EveryWindowTests.Game>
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

    /// <summary>One world for all windows, so that tables and texts are read once.</summary>
    public sealed partial class Game : WindowWorld
    {
        private static readonly eLocalize[] languages = [.. TextLanguage.Written.Select(static language => language.Number)];
        private static readonly (int Width, int Height)[] screens = [(1280, 720), (2400, 1080), (1024, 768), (960, 540)];

        public Game()
        {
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
                    foreach (string caption in language == eLocalize.kor ? EnglishCaptions(window) : []) faults.TryAdd(caption, "no Korean text in content/ui");
                    foreach (string ground in Unpainted(window)) faults.TryAdd(ground, "nobody paints it");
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
                .Where(static name => name.StartsWith("panel/", StringComparison.Ordinal) && !Art.Painting.Panels.Names.Contains(name["panel/".Length..]));

        private static IEnumerable<string> EnglishCaptions(UIBase window) =>
            window.GetComponentsInChildren<Text>().Where(static t => t.Caption is [not Words.Numbered, ..] && English().IsMatch(t.Content)).Select(static t => $"{t.Caption} ('{t.Content}')");

        [GeneratedRegex("[a-z]{2}")]
        private static partial Regex English();
    }
}
