using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using Host;
using static Kit;

/// <summary>
/// Shows pages that were built into the game: sections of a text, named by the text's path and the section's key with
/// a # between them. The system's browser gets all other addresses.
/// </summary>
public class GuidePage : QelScenelet, ILook
{
    private const string Marked = "F7C95C";
    private const float PictureWidth = 350;

    private static readonly Vector2 wide = new(256, 160);

    [Ui] private ScrollRectEx view;
    [Ui] private Image speaker, subject;
    [Ui] private QelText heading;
    [Ui] private QelText words;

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
            var pictures = section.Elements("img").Select(static picture => (string?)picture.Attribute("src")).ToList();
            speaker.Sprite = pictures.ElementAtOrDefault(0);
            // Only places are drawn as wide pictures.
            string? about = pictures.ElementAtOrDefault(1);
            subject.Sprite = about is null
                ? null
                : new Sprite(about, about.Contains("/scene/", StringComparison.Ordinal) ? wide : Vector2.One);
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
        XElement { Name.LocalName: "var" } number => GuideNumbers.Of(number.Value),
        XElement other => other.Value,
        _ => node.ToString(),
    }));

    Box ILook.Look()
    {
        var look = Row(
                Column(Heading(out heading).Sized(Letters.Title), Scroll(out view, Paragraph(out words).Sized(Letters.Large)))
                    .Loose()
                    .Grow(),
                Column(
                        Row(Picture(out subject).Width(PictureWidth - 16).Height((PictureWidth - 16) * 0.625f))
                            .On("well")
                            .Padded(8)
                            .Center(),
                        Space(),
                        Row(Picture(out speaker, size: 280)).Center()
                    )
                    .Width(PictureWidth)
            )
            .Loose()
            .On("inset")
            .Before(out var library, 0.94f, 0.72f);
        Looks.ShowPlace(library, "hall_tales", 1.1f, Looks.LargeView);
        look.Element.GetComponent<LayoutGroup>()!.Padding = new(24, 20, 20, 3);
        words.LineSpacing = 1.4f;
        return look;
    }
}
