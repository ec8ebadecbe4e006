using System.Collections;
using Host;
using static Kit;

/// <summary>A text of any length that scrolls. It is cut into pieces, since letters of a very long one take too much at once.</summary>
[Template("UI/kor/popup_termsofuse")]
public partial class uTermOfUse : QelScenelet, ILook
{
    private const float SheetHeight = 420;

    [Set] private int maxlenght = 2000;
    [Ui] private QelText termString;

    public void SetDescription(string text)
    {
        termString.text = text[..Math.Min(text.Length, maxlenght)];
        if (text.Length > maxlenght) StartTask(CoAddRest(text[maxlenght..]));
    }

    private IEnumerator CoAddRest(string rest)
    {
        while (rest.Length > 0)
        {
            yield return null;
            var next = termString.SceneObject.Copy(termString.Transform.Parent!.SceneObject).GetComponent<QelText>()!;
            next.text = rest[..Math.Min(rest.Length, maxlenght)];
            rest = rest[next.text.Length..];
        }
    }

    Box ILook.Look() =>
        // As it was signed, before whoever keeps it.
        Row(
                Bystander("hall_maps", "m_mage_light_308", 260, SheetHeight),
                Row(Scroll(Paragraph(out termString).Sized(Letters.Heading).Inked()))
                    .On("paper")
                    .Pad(34, 24)
                    .Over(Picture("quill", 96), Alignment.LowerRight, inset: 8)
                    .Grow()
            )
            .Width(880)
            .Height(SheetHeight);
}
