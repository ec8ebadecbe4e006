using System.Net;
using System.Reflection;
using System.Text;
using Host;
using Host.Desktop;
using Qel.Samples;

namespace Qel.Tools;

/// <summary>
/// Opens windows one after the other and saves a picture of each, with a page that shows them all and
/// names what <see cref="WindowCheck"/> finds and what went wrong while they were open.
/// </summary>
static class Gallery
{
    private static readonly StringBuilder page = new();
    private static readonly List<string> remarks = [];
    private static SceneObject canvas = null!;
    private static SceneObject? window;

    /// <summary>The orders that open and save every window whose class or path is named; all of them without a name.</summary>
    public static InputScript Prepare(string folder, string[] names)
    {
        foreach (string room in (string[])["Client", "Qel"]) Templates.AddFrom(Assembly.Load(room));
        var paths = Templates.Paths.Where(path => names.Length == 0 || names.Any(n => Matches(path, n))).Order(StringComparer.Ordinal).ToArray();
        foreach (string name in names.Where(n => !Templates.Paths.Any(p => Matches(p, n)))) Log.Error($"There is no window '{name}'.");
        InputScript.Define("open", words => () => { Open(words[0]); return true; });
        InputScript.Define("close", words => () => { Close(words[0], words[1]); return true; });
        InputScript.Define("finish", _ => () => { Finish(folder); return true; });
        Log.Written += static (level, text) => { if (level != LogLevel.Information) remarks.Add(text); };
        return InputScript.Of([.. paths.SelectMany(path =>
        {
            string picture = path.Replace('/', '-') + ".png";
            return (string[])[$"open {path}", "wait .5", $"shot {Path.Combine(folder, picture)}", $"close {path} {picture}"];
        }), "finish", "quit"]);
    }

    /// <summary>What lies behind the windows.</summary>
    public static void Start()
    {
        BuiltIn.Add(Templates.Source);
        Stage.Open("town", new(.1f, 1.3f, -4.9f), new(.1f, 1.42f, 0), 34);
        canvas = new SceneObject("canvas", ui: true);
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<Raycaster>();
    }

    private static bool Matches(string path, string name) =>
        path.Equals(name, StringComparison.OrdinalIgnoreCase) || Templates.TypeOf(path)!.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

    private static void Open(string path)
    {
        remarks.Clear();
        try
        {
            window = Templates.Find(path)!.Copy(canvas);
            window.SetActive(true);
        }
        catch (Exception e) { Log.Exception(e); }
    }

    private static void Close(string path, string picture)
    {
        if (window != null) remarks.AddRange(WindowCheck.Find(window!));
        page.Append($"<section><h2>{Text(Templates.TypeOf(path)!.Name)}</h2><p>{Text(path)}</p><a href=\"{Text(picture)}\"><img src=\"{Text(picture)}\" loading=\"lazy\"></a>");
        foreach (string remark in remarks) page.Append($"<p class=\"remark\">{Text(remark)}</p>");
        page.AppendLine("</section>");
        HostObject.DestroyNow(window);
        window = null;
    }

    private static void Finish(string folder)
    {
        const string Style = "body{font:15px sans-serif;background:#241e4c;color:#fff2d9;display:grid;grid-template-columns:repeat(auto-fill,minmax(480px,1fr));gap:20px}h2,p{margin:4px 0}img{width:100%}.remark{color:#ff8e7e;white-space:pre-wrap}";
        File.WriteAllText(Path.Combine(folder, "index.html"), $"<!doctype html><meta charset=\"utf-8\"><title>Windows</title><style>{Style}</style>\n{page}");
    }

    private static string Text(string text) => WebUtility.HtmlEncode(text);
}
