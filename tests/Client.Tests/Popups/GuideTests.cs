/*
 * Checks the guide window and the pages it shows. The first tests open the window with or without
 * a page number and read back the chosen toggles and the heading. The last one compares the guide
 * files of the written languages with each other, with HelpUrlTable and with GuideNumbers. A page
 * added to one language therefore has to be added to the others and to the table as well.
 */
using System.Xml.Linq;
using Host;

namespace Client.Tests.Popups;

public class GuideTests : SampleWorld
{
    /// <summary>
    /// Gives the labels of the toggles that are on, in the order of the tree, so a chapter comes
    /// before its page.
    /// </summary>
    private static string[] Chosen(uGuidePopup guide) =>
        [.. guide.GetComponentsInChildren<Toggle>().Where(static t => t.IsOn).Select(static t => t.GetComponentInChildren<QelText>()!.text)];

    /// <summary>The heading of the page that is seen.</summary>
    private static string? Page(uGuidePopup guide) => guide.GetComponentInChildren<GuidePage>() is { } page ? page.GetComponentInChildren<Text>()!.Content : null;

    [Theory]
    [InlineData(null, "", null)]
    [InlineData(987, "", null)]
    [InlineData(50001, "First steps", "First steps")]
    [InlineData(10, "Heroes,Hero details", "Hero details")]
    [InlineData(8100, "Town,Wardrobe", "Wardrobe")]
    public void It_opens_at_the_page_that_was_asked_for(int? key, string chosen, string? page)
    {
        var guide = Open<uGuidePopup>(eUIType.lobby_Guide_Popup, key);
        Assert.Equal(chosen, string.Join(',', Chosen(guide)));
        Assert.Equal(page, Page(guide));
    }

    [Fact]
    public void Each_opening_begins_anew_and_a_touch_leads_on()
    {
        Open<uGuidePopup>(eUIType.lobby_Guide_Popup, 50001);
        // The window is closed with a page still chosen, so that the next opening would show any
        // choice that was kept.
        Press(Key.Escape);
        var guide = Open<uGuidePopup>(eUIType.lobby_Guide_Popup);
        Assert.Empty(Chosen(guide));
        Assert.Null(Page(guide));
        // Touching a chapter goes straight to a page, here "Map". Single also makes sure that the
        // label is found exactly once.
        Click(guide.GetComponentsInChildren<Toggle>().Single(static t => t.GetComponentInChildren<QelText>()!.text == "Battle"));
        Assert.Equal("Map", Page(guide));
        Click(guide.GetComponentsInChildren<Toggle>().Single(static t => t.GetComponentInChildren<QelText>()!.text == "Formation"));
        Assert.Equal(["Battle", "Formation"], Chosen(guide));
        Assert.Equal("Formation", Page(guide));
        Assert.Empty(Errors);
    }

    [Fact]
    public void All_languages_have_the_same_pages_whose_numbers_come_from_the_tables()
    {
        var (english, all) = (Pages("ENG"), TextLanguage.Written.Select(static language => Pages(language.Suffix)).ToList());
        // Pages must come in the same order with the same numbers in them. The wording is not
        // compared.
        Assert.All(all, pages => Assert.Equal(english.Select(NumbersOf), pages.Select(NumbersOf)));
        // Each page id must be the target of exactly one table address in that language. Both
        // sides are sorted because the table may have another order, and rows without an address
        // are left out.
        Assert.All(TextLanguage.Written, language => Assert.Equal(english.Select(page => $"help/guide_{language.Suffix}#{page.Attribute("id")!.Value}").Order(),
            HelpUrlTable.table_.Values.Select(language.Guide).Where(static address => address.Length > 0).Order()));
        // A number has to resolve to something that begins with 1 to 9, so zero and empty text
        // fail.
        Assert.All(english.Descendants("var"), static number => Assert.Matches("^[1-9]", GuideNumbers.Of(number.Value)));
        // A digit typed directly into the text would not follow the tables, so digits may stand
        // only inside var elements.
        Assert.DoesNotContain(all.SelectMany(static pages => pages).DescendantNodes().OfType<XText>(), static text => text.Parent!.Name != "var" && text.Value.Any(char.IsDigit));
    }

    /// <summary>
    /// The guide is parsed as XML, so an unclosed tag makes the test fail here. A missing file is
    /// reported by name.
    /// </summary>
    private static List<XElement> Pages(string language) =>
        [.. XDocument.Parse((BuiltIn.Load<TextAsset>($"help/guide_{language}") ?? throw new FileNotFoundException($"content/help/guide_{language}.html")).Text).Descendants("section")];

    /// <summary>
    /// The numbers are sorted because another language may put them in a different order within a
    /// sentence.
    /// </summary>
    private static string NumbersOf(XElement page) =>
        $"{page.Attribute("id")!.Value}: {string.Join(' ', page.Descendants("var").Select(static number => number.Value).Order())}";
}
