using System.Xml;
using System.Xml.Linq;
using Host;

/// <summary>
/// Shows pages that were built into the game: sections of a text, named by the text's path and the section's key with
/// a # between them. The system's browser gets all other addresses.
/// </summary>
public class GuidePage : QelScenelet, IDesigned
{
    private const string Marked = "F7C95C";

    [Set] private ScrollRectEx view = null!;
    [Ui] private Image speaker;
    [Ui] private Text heading;
    [Ui] private Text words;

    public void LoadURL(string url)
    {
        (heading.Content, words.Content) = ("", "");
        view.VerticalPosition = 1;
        if (url.Contains("://", StringComparison.Ordinal))
        {
            words.Content = url;
            Browser.Open(url);
            return;
        }
        if (Find(url) is { } section)
        {
            speaker.Sprite = (string?)section.Element("img")?.Attribute("src");
            heading.Content = section.Element("h1")?.Value ?? "";
            words.Content = string.Join("\n\n", section.Elements("p").Select(Read));
            QelDebug.Log($"CallOnLoaded[{url}]");
        }
        else QelDebug.LogError($"CallOnError[{url}]");
    }

    public void SetVisibility(bool visible) => SceneObject.SetActive(visible);

    private static XElement? Find(string url)
    {
        string[] parts = url.Split('#', 2);
        if (parts is not [var path, var key] || BuiltIn.Load<TextAsset>(path) is not { } text) return null;
        try { return XDocument.Parse(text.Text).Descendants("section").FirstOrDefault(s => (string?)s.Attribute("id") == key); }
        catch (XmlException) { return null; }
    }

    private static string Read(XElement paragraph) => string.Concat(paragraph.Nodes().Select(static node => node switch
    {
        XElement { Name.LocalName: "b" } marked => $"<color=#{Marked}>{marked.Value}</color>",
        XElement other => other.Value,
        _ => node.ToString(),
    }));

    void IDesigned.Design()
    {
        var head = Looks.Plate(SceneObject, "head", "card");
        head.Put(SceneObject, Alignment.UpperLeft, 28, -24, 96, 96);
        speaker.Fill(head, 5, 5, 5, 5);
        (speaker.PreserveAspect, speaker.RaycastTarget) = (true, false);
        heading.Band(SceneObject, 48, 48, 146, 32);
        Looks.Write(heading, TextRole.Title, 30, Alignment.MiddleLeft, Theme.Gold);
        var area = new SceneObject("area", SceneObject, ui: true);
        area.Fill(SceneObject, 32, 142, 32, 16);
        (view, var content) = Looks.Scroll(area, 0);
        words.Fill(content);
        Looks.Write(words, TextRole.Label, 21, Alignment.UpperLeft);
        (words.BestFit, words.LineSpacing, words.Style) = (false, 1.4f, LetterStyle.Plain);
    }
}
