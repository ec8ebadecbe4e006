using System.Net;
using System.Text;
using Host;
using Host.Desktop;
using Qel.Samples;
using Qel.Shared;
using Qel.Tables;
using Rendering;

namespace Qel.Tools;

/// <summary>
/// Opens windows one after the other as the game does and saves a picture of each, with a page that shows them
/// all and names what <see cref="WindowCheck"/> finds and what went wrong while they were open.
/// </summary>
static class Gallery
{
    private static readonly StringBuilder page = new();
    private static readonly List<string> remarks = [];
    private static SceneObject? window;
    private static GalleryPlace place = new();

    /// <summary>The orders that open and save every window whose kind, class or path is named; all of them without a name.</summary>
    /// <param name="names">"--korean" and "--size=960x540" among them say in which language and how large.</param>
    public static InputScript Prepare(string folder, string[] names)
    {
        // The player's own choices are neither used nor changed.
        Folders.Persistent = Directory.CreateTempSubdirectory("gallery-").FullName;
        GameStart.Define();
        Templates.AddFrom(typeof(Gallery).Assembly);
        if (names.Contains("--korean")) DesignConfig.GlobalDataConfig.Language = eLocalize.kor;
        var first = names.Where(static n => n.StartsWith("--size=", StringComparison.Ordinal))
            .SelectMany(static n => (string[])["resize " + n[7..].Replace('x', ' '), "wait 1"]);
        names = [.. names.Where(static n => !n.StartsWith("--", StringComparison.Ordinal))];

        var all = WindowSamples.Built.Select(static w => (Name: w.ToString(), Path: UILoadInfo.GetParam(w)!.path)).ToList();
        // Parts of windows come after them.
        var windows = all.Select(static w => w.Path).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var parts = names.Length == 0 ? WindowSamples.Parts : Templates.Paths;
        all.AddRange(parts.Except(windows, StringComparer.OrdinalIgnoreCase).Order(StringComparer.Ordinal).Select(static path => (path, path)));
        var chosen = all.Where(w => names.Length == 0 || names.Any(n => Matches(w, n))).ToArray();
        foreach (string name in names.Where(n => !all.Exists(w => Matches(w, n)))) Log.Error($"There is no window '{name}'.");

        InputScript.Define("open", words => Open(words[0]));
        InputScript.Define("close", words => () => { Close(words[0], words[1]); return true; });
        // Nobody answers what a window has asked, and the sign of waiting would cover it.
        InputScript.Define("answer", static _ => static () => { UIBlocking.Clear(); return true; });
        InputScript.Define("finish", _ => () => { Finish(folder); return true; });
        Log.Written += static (level, text) => { if (level != LogLevel.Information) remarks.Add(text); };
        return InputScript.Of([.. first, .. chosen.SelectMany(w =>
        {
            string picture = w.Name.Replace('/', '-') + ".png";
            return (string[])[$"open {w.Name}", "wait .8", "answer", $"shot {Path.Combine(folder, picture)}", $"close {w.Name} {picture}", "wait .1"];
        }), "finish", "quit"]);
    }

    /// <summary>The town, its texts and an interface without windows.</summary>
    public static void Start()
    {
        DataHost.DocumentsFolder = static () => "content/tables/";
        for (var loading = TableManager.CoLoadTables(); loading.MoveNext();) System.Threading.Thread.Sleep(1);
        DataHost.DocumentsFolder = static () => "content/texts/";
        StringTable.Init(UILocalization.Localize);
        StringTable.LoadStringTable();
        var eye = Stage.Open("town", new(.1f, 1.3f, -4.9f), new(.1f, 1.42f, 0), 34);
        place = new(eye.SceneObject, SceneObject.FindAll<ModelRenderer>().First().SceneObject);
        // As a player with a graphics card sees it.
        RenderManager.ApplyQuality(QualityLevel.High, force: true);
        WindowStage.Make();
        // Where costumes and growing heroes are seen.
        ObjectText.Template(File.ReadAllText("content/objects/lobby/growthstage.object"), "growthstage").Copy();
    }

    private static bool Matches((string Name, string Path) window, string name) =>
        window.Name.Equals(name, StringComparison.OrdinalIgnoreCase) || window.Path.Equals(name, StringComparison.OrdinalIgnoreCase) ||
        Templates.TypeOf(window.Path)!.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    private static ScriptStep Open(string name)
    {
        remarks.Clear();
        bool? opened = null;
        return () =>
        {
            if (opened is null)
            {
                opened = false;
                // Whoever stands on a window's stage is one of his.
                SamplePlayer.Enter(() =>
                {
                    if (Enum.TryParse(name, out eUIType type))
                    {
                        place.Enter(Templates.TypeOf(UILoadInfo.GetParam(type)!.path)!, name);
                        WindowSamples.Open(type, made =>
                        {
                            (opened, window) = (true, made == null ? null : made.SceneObject);
                            place.Show(window);
                        });
                    }
                    else
                    {
                        place.Enter(Templates.TypeOf(name)!, name);
                        WindowSamples.OpenPart(name, made =>
                        {
                            (opened, window) = (true, made);
                            place.Show(made.Transform.Children[^1].SceneObject);
                        });
                    }
                });
            }
            return opened.Value && place.IsReady();
        };
    }

    private static void Close(string name, string picture)
    {
        if (window != null) remarks.AddRange(WindowCheck.Find(window));
        var ui = window == null ? null : window.GetComponent<UIBase>();
        string about = ui == null ? "" : $"{ui.GetType().Name}, {ui.LoadParam?.path}";
        page.Append($"<section><h2>{Text(name)}</h2><p>{Text(about)}</p><a href=\"{Text(picture)}\"><img src=\"{Text(picture)}\" loading=\"lazy\"></a>");
        foreach (string remark in remarks) page.Append($"<p class=\"remark\">{Text(remark)}</p>");
        page.AppendLine("</section>");
        if (ui == null || ui.LoadParam is null) HostObject.DestroyNow(window);
        else UIManager.DestroyUI(ui);
        // Bars and popups that the window called go with it.
        UISystem.CleanUp();
        place.Leave();
        window = null;
    }

    private static void Finish(string folder)
    {
        const string Style = "body{font:15px sans-serif;background:#241e4c;color:#fff2d9;display:grid;grid-template-columns:repeat(auto-fill,minmax(480px,1fr));gap:20px}h2,p{margin:4px 0}img{width:100%}.remark{color:#ff8e7e;white-space:pre-wrap}";
        File.WriteAllText(Path.Combine(folder, "index.html"), $"<!doctype html><meta charset=\"utf-8\"><title>Windows</title><style>{Style}</style>\n{page}");
    }

    private static string Text(string text) => WebUtility.HtmlEncode(text);
}
