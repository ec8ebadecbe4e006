using System.Reflection;
using System.Text.RegularExpressions;
using DesignConfig;
using Host;
using Qel.Tables;

namespace Client.Tests.UI;

/// <summary>Opens every kind of window as the game does and looks it over in both languages and on screens of all shapes.</summary>
public partial class EveryWindowTests : WindowWorld
{
    private const string NotBuiltFile = "WindowsNotBuilt.txt";

    private static readonly (int Width, int Height)[] screens = [(1280, 720), (960, 540), (3840, 2160), (2400, 1080), (1024, 768)];

    public static TheoryData<eUIType> Built => [.. UILoadInfo.uiParam.Keys.Except(NotBuilt)];

    private static eUIType[] NotBuilt => [.. File.ReadLines(Path.Combine(AppContext.BaseDirectory, "World", NotBuiltFile)).Select(Enum.Parse<eUIType>)];

    public EveryWindowTests()
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "World") + "/";
        DataHost.DocumentsFolder = () => folder;
        for (var loading = TableManager.CoLoadTables(); loading.MoveNext();) Thread.Sleep(1);
    }

    [Theory]
    [MemberData(nameof(Built))]
    public void Opens_fits_every_screen_and_closes(eUIType type)
    {
        // Each fault with where it was first seen.
        var faults = new Dictionary<string, string>();
        foreach (var language in (eLocalize[])[eLocalize.eng, eLocalize.kor])
        {
            GlobalDataConfig.Language = language;
            StringTable.Init(language);
            StringTable.LoadStringTable();
            UIBase? window = null;
            bool told = false;
            WindowSamples.Open(type, opened => (window, told) = (opened, true));
            StepUntil(() => told);
            Step(50);
            Assert.NotNull(window);
            Assert.True(window.IsShow);
            Assert.False(UIBlocking.IsBlock);
            foreach (var (width, height) in screens)
            {
                Screen.Resize(width, height);
                Step(2);
                foreach (string fault in WindowCheck.Find(window.SceneObject)) faults.TryAdd(fault, $"{language}, {width} x {height}");
            }
            foreach (string caption in language == eLocalize.kor ? EnglishCaptions(window) : []) faults.TryAdd(caption, "no Korean text in content/ui");
            UIManager.CloseUI(window);
            Step();
            Assert.False(window != null && window.IsOpen);
            if (window != null) UIManager.DestroyUI(window);
            Step();
        }
        foreach (string error in Errors) faults.TryAdd(error, "logged");
        if (faults.Count > 0) Assert.Fail(string.Join('\n', faults.Select(static f => $"{f.Key} ({f.Value})")));
    }

    /// <summary>Whoever builds a window takes it off the list; nothing is ever added.</summary>
    [Fact]
    public void The_list_of_missing_windows_names_no_finished_one() => Assert.DoesNotContain(NotBuilt, static type =>
        Templates.TypeOf(UILoadInfo.GetParam(type)!.path) is { } window && window.GetCustomAttribute<PendingAttribute>() is null);

    private static IEnumerable<string> EnglishCaptions(UIBase window) =>
        window.GetComponentsInChildren<Text>().Where(static t => t.Caption is not null && English().IsMatch(t.Content)).Select(static t => $"{t.Caption} ('{t.Content}')");

    [GeneratedRegex("[a-z]{2}")]
    private static partial Regex English();
}
