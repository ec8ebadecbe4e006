/*
 * Shows one section of a built-in XML text as a page with a heading, paragraphs and up to two
 * pictures. LoadURL finds the section, puts its contents into the parts that Look has built, and
 * clears isLaid. The next OnLateFrame then measures the words and divides the height between the
 * scene above and the paper below. Paragraphs pass through Read, which colours marked words and
 * fills in numbers from GuideNumbers.
 */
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
    private const string Marked = "A8421C";
    /// <summary>
    /// LeastScene and MostScene bound the height of the scene. Paper is the height reckoned for the
    /// lower part besides its words, and LeastWords is the least the words count for.
    /// </summary>
    private const float LeastScene = 236, MostScene = 390, SubjectAside = 130, Paper = 96, LeastWords = 84;
    private const float SceneShape = 1.6f, WidestScene = 404, SceneEdge = 22, AroundScene = 40;

    /// <summary>
    /// Has the proportion of SceneShape, 256 / 160 = 1.6, so a place fits the frame that
    /// OnLateFrame gives it.
    /// </summary>
    private static readonly Vector2 wide = new(256, 160);

    [Ui] private ScrollRectEx view;
    [Ui] private Image speaker, subject;
    [Ui] private SceneObject scene, rim;
    [Ui] private QelText heading;
    [Ui] private QelText words;

    /// <summary>
    /// False forces a new layout even at an unchanged height, because the next page may show a
    /// place where the last one showed a single figure.
    /// </summary>
    private bool isLaid;

    public void LoadURL(string url)
    {
        (heading.Content, words.Content) = ("", "");
        // Each page starts from the same position, not from where the last one was scrolled to.
        view.VerticalPosition = 1;
        // Only an address with a scheme goes to the browser; it is shown as the words too. The
        // pictures of the page before stay.
        if (url.Contains("://", StringComparison.Ordinal))
        {
            words.Content = url;
            Browser.Open(url);
            return;
        }
        if (Find(url) is { } section)
        {
            // The order in the section decides: the first img is the speaker, the second the
            // subject. Either may be missing and then gets no sprite. Only direct children count.
            var pictures = section.Elements("img").Select(static picture => (string?)picture.Attribute("src")).ToList();
            speaker.Sprite = pictures.ElementAtOrDefault(0);
            // Only places are drawn as wide pictures.
            string? about = pictures.ElementAtOrDefault(1);
            bool isPlace = about?.Contains("/scene/", StringComparison.Ordinal) ?? false;
            subject.Sprite = about is null ? null : new Sprite(about, isPlace ? wide : Vector2.One);
            // The rim is also the mark by which OnLateFrame tells a place from a single figure.
            rim.SetActive(isPlace);
            isLaid = false;
            heading.Content = section.Element("h1")?.Value ?? "";
            words.Content = string.Join("\n\n", section.Elements("p").Select(Read));
            QelDebug.Log($"CallOnLoaded[{url}]");
        }
        else QelDebug.LogError($"CallOnError[{url}]");
    }

    /// <summary>The picture takes what a short page leaves free.</summary>
    protected override void OnLateFrame()
    {
        // On a page 640 high, words of 200 make the paper 296 and leave 344 for the scene. Words
        // of 40 count as 84, which would leave 460, so the scene stops at 390. Words of 500 would
        // leave 44, so it keeps 236 and the text has to scroll.
        float paper = Paper + MathF.Max(words.PreferredHeight, LeastWords);
        float height = Math.Clamp(SceneObject.Rect.Rect.Height - paper, LeastScene, MostScene);
        var wish = scene.GetComponent<LayoutElement>()!;
        // Runs every frame, as the height of the words or of the page may change; differences
        // below 1 are ignored so that the layout isn't set again and again.
        if (isLaid && MathF.Abs(wish.PreferredHeight - height) < 1) return;
        (wish.MinHeight, wish.PreferredHeight, isLaid) = (height, height, true);
        // Another place hangs there as a picture; what is alone floats in the light.
        float width = MathF.Min(WidestScene, (height - AroundScene) * SceneShape);
        // A place keeps its shape within the scene: at a height of 236 it is 196 * 1.6 = 313.6
        // wide and 196 high, while at 344 the width stops at 404 and the height at 252.5. A single
        // figure instead moves left in step with the scene, by 130 at 236 and by about 215 at 390.
        if (rim.ActiveSelf) subject.Rect.Hold(Alignment.MiddleLeft, SceneEdge, 0, width, width / SceneShape);
        else subject.Rect.Hold(Alignment.MiddleCenter, SubjectAside * -height / LeastScene, 0, height * 1.6f - 48, height - 30);
        // Grows with the scene and is larger than it, about 286 at a height of 236; what goes
        // beyond the edge is cut off by the clipping set in Look.
        speaker.Rect.Hold(Alignment.LowerRight, -40, height * -0.14f, height * 1.21f, height * 1.21f);
    }

    public void SetVisibility(bool visible) => SceneObject.SetActive(visible);

    /// <summary>
    /// Gives null for an address without #, a text that isn't there, a key that isn't found and XML
    /// that can't be parsed, so LoadURL has one failure to report. The split is at the first #, so
    /// any later one belongs to the key.
    /// </summary>
    private static XElement? Find(string url)
    {
        string[] parts = url.Split('#', 2);
        if (parts is not [var path, var key] || BuiltIn.Load<TextAsset>(path) is not { } text) return null;
        // If two sections share an id, the first in the document is taken.
        try { return XDocument.Parse(text.Text).Descendants("section").FirstOrDefault(s => (string?)s.Attribute("id") == key); }
        catch (XmlException) { return null; }
    }

    /// <summary>
    /// Looks only at the paragraph's direct nodes. Value flattens what is inside an element, so a
    /// var within a b stays a plain name and isn't replaced by its number.
    /// </summary>
    private static string Read(XElement paragraph) => string.Concat(paragraph.Nodes().Select(static node => node switch
    {
        XElement { Name.LocalName: "b" } marked => $"<color=#{Marked}>{marked.Value}</color>",
        XElement { Name.LocalName: "var" } number => GuideNumbers.Of(number.Value),
        XElement other => other.Value,
        _ => node.ToString(),
    }));

    // A picture of what the page is about, and the words on paper below it.
    Box ILook.Look()
    {
        // The out arguments fill the fields that LoadURL and OnLateFrame work with, so a part
        // can't be dropped here alone. The places and sizes given to subject, speaker and scene
        // are only a start, until the first layout sets them anew.
        var look = Column(
                Layers(
                        Place(
                            ShopLooks
                                .Rays(MostScene * 2, 0.5f)
                                .At(Alignment.MiddleCenter, -SubjectAside, 0, MostScene * 2, MostScene * 2),
                            Picture(out subject)
                                .Over(new Box("rim") { FillsWidth = true, FillsHeight = true }.On("frame").As(out rim), inset: -4)
                                .At(Alignment.MiddleCenter, -SubjectAside, 0, LeastScene, LeastScene),
                            Picture(out speaker).At(Alignment.LowerRight, -40, -36, LeastScene, LeastScene)
                        ).Clipped()
                    )
                    .On("well")
                    .Before("hall_tales", 1.1f, PictureKinds.LandmarkAtRight)
                    .Height(LeastScene)
                    .As(out scene),
                Column(
                        Heading(out heading).Sized(Letters.Title).Tint(Theme.Brown),
                        Scroll(out view, Paragraph(out words).Sized(Letters.Heading).Tint(Theme.Brown))
                    )
                    .On("paper")
                    .Pad(26, 16)
                    .Grow()
            )
            .Gap(8);
        // Has to follow the building of the tree, since words is assigned there.
        words.LineSpacing = 1.3f;
        return look;
    }
}
