/*
 * Checks the text label and the components that work on it: string tables, a second colour,
 * fitting to a width, letter-by-letter writing, running text and an image set beside the letters.
 * The tests place widgets on the canvas inherited from WidgetStage, change them and read back
 * text, colour, size or drawn items. What a component does over time shows after Step has run
 * frames, so the number and length of those frames belong to the expected results.
 */
using Host;

namespace Client.Tests.UI;

public class LabelTests : WidgetStage
{
    private QelText Label(float width = 300, string text = "")
    {
        var label = Put<QelText>(Canvas, width, 30, "label");
        label.text = text;
        return label;
    }

    /// <summary>
    /// A copy of an active template shows its table string at once. A copy of an inactive one wakes
    /// later, and waking must not overwrite what was written meanwhile; StringSetting then fetches
    /// the table's string on demand. SetLoginString fills the placeholder, so 4021 with 5 turns
    /// "Lv.{0}" into "Lv.5".
    /// </summary>
    [Fact]
    public void Shows_the_text_that_it_is_bound_to_unless_one_was_written()
    {
        DesignData.Connect();
        StringTable.Init(eLocalize.eng);
        var template = SceneObject.NewTemplate("label", ui: true);
        var model = template.AddComponent<QelText>();
        (model.type_, model.StringNum_) = (eZorStringType.Login, 4021);
        Assert.Equal("Lv.{0}", template.Copy(Canvas).GetComponent<QelText>()!.text);

        template.SetActive(false);
        var sleeping = template.Copy(Canvas).GetComponent<QelText>()!;
        sleeping.text = "written";
        sleeping.SceneObject.SetActive(true);
        Assert.Equal("written", sleeping.text);
        sleeping.StringSetting();
        Assert.Equal("Lv.{0}", sleeping.text);
        sleeping.SetLoginString(4021, 5);
        Assert.Equal("Lv.5", sleeping.text);
    }

    [Fact]
    public void Only_labels_with_a_second_colour_change_to_it()
    {
        var label = Label();
        // Without the Active type the switch is ignored: it still reads true and the colour stays
        // white.
        label.IsActiveColor = false;
        Assert.Equal((Color.White, true), (label.Color, label.IsActiveColor));
        label.fontActiveType_ = eFontColorActiveType.Active;
        label.IsActiveColor = false;
        Assert.Equal((Color.Grey, false), (label.Color, label.IsActiveColor));
        // Red is set while the label is switched off. Switching on brings back white, so a colour
        // set in between doesn't replace the one for the active state.
        label.SetColor(Color.Red);
        label.IsActiveColor = true;
        Assert.Equal(Color.White, label.Color);
    }

    [Fact]
    public void Grows_up_to_its_greatest_width_and_then_wraps()
    {
        var label = Label();
        label.SceneObject.AddComponent<SizeFitter>().Horizontal = FitMode.Preferred;
        (label.isLimitMaxWidth_, label.maxWidth_) = (true, 200);
        label.text = "short";
        Assert.Equal((false, label.PreferredWidth), (label.Wraps, label.Rect.Width));
        // The text would need more than 200 units, so the width stops at maxWidth_ and wrapping
        // and BestFit come on together. The short text before it keeps its own preferred width.
        label.text = "a text that is clearly longer than two hundred units";
        Assert.Equal((true, true, 200), (label.Wraps, label.BestFit, label.Rect.Width));
    }

    [Fact]
    public void Tells_a_frame_after_each_change_and_others_take_its_size()
    {
        var label = Label(text: "one");
        var fitted = Put<FitTextSize>(Canvas, 10, 10);
        (fitted.source_, fitted.Padding_) = (label, new(20, 6));
        // The first size settles here, so that the next one can come from the changed text alone.
        Step(2);
        label.text = "one and two";
        Step(2);
        Assert.Equal((label.PreferredWidth + 20, label.PreferredHeight + 6), (((UIRect)fitted.Transform).Width, ((UIRect)fitted.Transform).Height));
    }

    /// <summary>
    /// The steps are pairs: what is written, then the same text with the letter that is coming in.
    /// "abc" gives ("", "a"), ("a", "ab"), ("ab", "abc"). A tag takes no step of its own, and an
    /// open one is closed in each partial text, as in "a&lt;b&gt;b&lt;/b&gt;".
    /// </summary>
    [Theory]
    [InlineData("abc", "", "a", "a", "ab", "ab", "abc")]
    [InlineData("a<b>bc</b>", "", "a", "a", "a<b>b</b>", "a<b>b</b>", "a<b>bc</b>")]
    public void Writes_letter_by_letter(string text, params string[] steps)
    {
        var writing = Put<QelTextAnimation>(Canvas, 10, 10);
        (writing.label_, writing.aniIntervalTime_) = (Label(), 0.2f);
        int ends = 0;
        writing.Callback = () => ends++;
        writing.Init(QelTextAnimation.eAnimationType.Stack, text);
        for (int i = 0; i < steps.Length; i += 2)
        {
            Assert.Equal((steps[i], steps[i + 1], 0), (writing.label_.text, writing.labelAlpha_!.text, ends));
            // Two frames of 0.1 seconds make up one aniIntervalTime_ of 0.2, so each pass brings
            // one letter.
            Step(2, 0.1f);
        }
        Assert.Equal((text, 1, true), (writing.label_.text, ends, writing.IsEndEvent));
        // An empty text has nothing to wait for: the callback comes within Init and raises the
        // count to 2.
        writing.Init(QelTextAnimation.eAnimationType.Stack, "");
        Assert.Equal(("", 2), (writing.label_.text, ends));
    }

    [Fact]
    public void A_text_too_wide_for_its_label_runs_through_it_and_rests_after_two_rounds()
    {
        var label = Label(100, "a text that is clearly longer than a hundred units");
        var flow = label.SceneObject.AddComponent<FlowQelText>();
        // One round is the width of the letters plus a gap of 50.
        float round = label.PreferredWidth + 50, seen = 0;
        int frames = 0, still = 0;
        for (float before = 0; frames < 10_000; frames++, before = seen)
        {
            Step(1, 0.07f);
            seen = label.Items[0].Area.X;
            Assert.All(label.Items.ToArray(), item => Assert.Equal(label.Rect.Rect, item.Clip));
            still = seen == before ? still + 1 : 0;
            // More than 30 frames without movement count as rest. These frames are part of the
            // total, which is why the range below allows 60 more than two rounds take at speed_
            // units a frame.
            if (still > 30) break;
        }
        Assert.InRange(frames, 2 * round / flow.speed_, 2 * round / flow.speed_ + 60);
        Assert.Equal(label.Rect.Rect.X, seen);

        // A text that fits must keep its alignment and get no clipping area.
        var fits = Label(500, "short");
        fits.Alignment = Alignment.MiddleRight;
        fits.SceneObject.AddComponent<FlowQelText>();
        Step(5, 0.1f);
        Assert.Equal((Alignment.MiddleRight, default), (fits.Alignment, fits.Items[0].Clip));
    }

    /// <summary>
    /// The label is 300 wide around the middle, so its edges are at -150 and 150. In front of
    /// left-aligned letters an image with pivot 1 has its right edge at -150; behind right-aligned
    /// ones an image with pivot 0 begins at 150.
    /// </summary>
    [Theory]
    [InlineData(QelImageText.AttachType.Front, Alignment.UpperLeft, 1, -150)]
    [InlineData(QelImageText.AttachType.Back, Alignment.MiddleRight, 0.5f, 180)]
    [InlineData(QelImageText.AttachType.Back, Alignment.MiddleRight, 0, 150)]
    public void An_image_stays_at_the_end_of_the_letters(QelImageText.AttachType type, Alignment alignment, float pivot, float x)
    {
        var both = Put<QelImageText>(Canvas, 400, 40);
        Assert.Equal("QelText null", both.Text);
        (both.text_, both.image_, both.attachType_) = (Label(), Put<Image>(Canvas, 40, 40), type);
        (both.text_.Alignment, both.ImagePivot) = (alignment, new(pivot, 1));
        both.Text = "12,345";
        Assert.Equal((x, "12,345"), (both.image_.Rect.AnchoredPosition.X, both.Text));
    }
}
