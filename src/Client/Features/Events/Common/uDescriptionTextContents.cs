/*
 * Shows a text, given directly or by its number, in a scrolling area of fixed size, and goes back
 * to the top for each new text.
 */
using Host;
using static Kit;

/// <summary>A long text for the common popup.</summary>
[Template("uis/kor/common/descriptiontextcontents")]
public class uDescriptionTextContents : QelUIScenelet, ILook
{
    [Ui] private ScrollRectEx scrollRect_;
    [Ui] private QelText desc_;

    Box ILook.Look() => Column(Scroll(out scrollRect_, Paragraph(out desc_))).Width(540).Height(160);

    public void Init(int systemText) => Init(systemText.zorSystemString());

    /// <summary>
    /// The number overload ends here too, so both reset the scroll position.
    /// </summary>
    public void Init(string text)
    {
        ResetScrollPos();
        desc_.text = text;
    }

    public void ResetScrollPos() => scrollRect_.Position = new(0, 1);
}
