using System.Numerics;

namespace Host.Tests.UI;

public class TextTests : Stage
{
    private static string[] Lines(Text text)
    {
        var lines = new SortedDictionary<float, string>(Comparer<float>.Create((a, b) => b.CompareTo(a)));
        foreach (var item in text.Items)
            lines[item.Area.Y] = lines.GetValueOrDefault(item.Area.Y, "") + item.Text!.Substring(item.TextStart, item.TextLength);
        return [.. lines.Values];
    }

    [Theory]
    [InlineData("one two three", 75, "one two|three")]
    [InlineData("one two three", 500, "one two three")]
    [InlineData("first\nsecond", 500, "first|second")]
    [InlineData("용사들의 모험이 시작됩니다", 130, "용사들의 모험이|시작됩니다")]
    [InlineData("immeasurably", 60, "immeas|urably")]
    public void Lines_break_between_words_and_inside_only_when_a_word_is_too_long(string content, float width, string lines)
    {
        var text = Put<Text>(Root, "text", 0, 0, width, 200);
        text.FontSize = 20;
        text.Content = content;
        var shown = Lines(text);
        // Fonts differ between machines; the places where a line may end don't.
        Assert.Equal(content.Replace("\n", "").Replace(" ", ""), string.Concat(shown).Replace(" ", ""));
        if (lines.Contains(' ') || !lines.Contains('|')) Assert.Equal(lines.Split('|'), shown); else Assert.True(shown.Length > 1);
        foreach (var item in text.Items) Assert.True(item.Area.Width <= width + 0.1f);
    }

    [Fact]
    public void On_a_small_screen_letters_grow_but_a_short_name_stays_on_one_line()
    {
        var text = Put<Text>(Root, "text", 0, 0, 500, 200);
        (text.FontSize, text.BestFit, text.Content) = (15, true, "Minimum power");
        float usual = text.PreferredWidth;
        Screen.Resize(960, 540);
        Assert.True(text.ShownSize > 18, $"{text.ShownSize}");
        text.Rect.Width = usual + 4;
        Assert.Single(Lines(text));
        Assert.True(text.ShownSize >= 15, $"{text.ShownSize}");
    }

    [Fact]
    public void The_second_line_begins_with_a_sentence_where_both_have_room()
    {
        var text = Put<Text>(Root, "text", 0, 0, 1000, 200);
        text.FontSize = 20;
        text.Content = "Archers sweep today. What falls down is yours.";
        text.Rect.Width = text.PreferredWidth * 0.75f;
        Assert.Equal(["Archers sweep today.", "What falls down is yours."], Lines(text));
        text.ShownLetters = 25;
        Assert.Equal(["Archers sweep today.", "What"], Lines(text));
    }

    [Fact]
    public void A_single_word_is_not_left_alone_on_the_last_line()
    {
        var text = Put<Text>(Root, "text", 0, 0, 1000, 200);
        text.FontSize = 20;
        text.Content = "one two three four five six seven a";
        text.Rect.Width = text.PreferredWidth - 2;
        var lines = Lines(text);
        Assert.Equal(2, lines.Length);
        Assert.InRange(lines[1].Length, 10, 20);
    }

    [Fact]
    public void Shrinking_text_keeps_its_words_whole()
    {
        var text = Put<Text>(Root, "text", 0, 0, 60, 80);
        text.FontSize = 20;
        text.BestFit = true;
        text.Content = "Festival candy";
        Assert.Equal(["Festival", "candy"], Lines(text).Select(static line => line.Trim()));
    }

    [Fact]
    public void A_number_stays_together_even_where_it_has_no_room()
    {
        var text = Put<Text>(Root, "text", 0, 0, 30, 200);
        text.FontSize = 20;
        text.Content = "28,640 points";
        Assert.Equal("28,640", Lines(text)[0].Trim());
    }

    [Fact]
    public void Tags_change_colour_size_and_letters_of_a_part()
    {
        var text = Put<Text>(Root, "text", 0, 0, 1200, 100);
        text.FontSize = 20;
        text.Content = "a <color=#F7C95C><b>gold</b></color> <size=30>big</size> <none> 1 < 2";
        var items = text.Items.ToArray();
        string Shown(DrawItem i) => i.Text!.Substring(i.TextStart, i.TextLength);
        var gold = items.Single(i => Shown(i) == "gold");
        Assert.Equal((Color.Hex("F7C95C"), LetterStyle.Bold), (gold.Upper, gold.Letters));
        Assert.Equal(30, items.Single(i => Shown(i) == "big").FontSize);
        Assert.Equal("a gold big <none> 1 < 2", string.Concat(items.Select(Shown)));
        text.ReadsTags = false;
        Assert.Equal(text.Content, string.Concat(text.Items.ToArray().Select(Shown)));
    }

    [Fact]
    public void Text_says_how_large_it_wants_to_be_and_shrinks_where_that_is_allowed()
    {
        var text = Put<Text>(Root, "text", 0, 0, 100, 30);
        text.FontSize = 20;
        text.Content = "a rather long line of text";
        float width = text.PreferredWidth;
        Assert.True(width > 150 && text.PreferredHeight > 40);
        text.Rect.Width = width;
        Assert.Equal(20, text.PreferredHeight);
        text.Rect.Width = width / 2;
        text.Wraps = false;
        text.BestFit = true;
        Assert.InRange(text.ShownSize, 8, 11);
    }

    [Fact]
    public void Every_syllable_has_a_font_that_draws_it()
    {
        Assert.SkipWhen(Fonts.Find('가', LetterStyle.Plain) is null, "no font with Hangul is installed");
        for (char c = '가'; c <= '힣'; c++) Assert.NotNull(Fonts.Find(c, LetterStyle.Bold));
    }
}
