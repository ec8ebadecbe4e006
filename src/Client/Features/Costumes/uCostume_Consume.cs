/*
 * Shows the costume that an item holds: its wearer, name, text and stats, the item's card and a
 * question beside the card. Look builds the widgets and hands them to the fields, so it has to run
 * before Init, which fills them from the skin that CostumeRules finds for the item.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>Whom a parcel dresses, and a question about it.</summary>
[Template("uis/kor/lobby/costume_consume")]
public partial class uCostume_Consume : Component, ILook
{
    private const float Figure = 300;

    [Ui] private Image wearer_, home_;
    [Ui] private uItemCard itemSlot_;
    [Ui] private QelText name_, about_, desc_;
    [Ui] private CostumeStats stats_;

    Box ILook.Look() =>
        Row(
                HeroDais
                    .Niche(out wearer_, out home_, Figure)
                    .Width(264)
                    .Height(316),
                Column(
                        Title(out name_).Left(),
                        Paragraph(out about_).Left(),
                        Widget(out stats_).On("inset").Pad(14, 8),
                        Row(Widget(out itemSlot_).Size(92), Heading(out desc_).Tint(Theme.Cream).Left().Grow()).Loose()
                    )
                    .Loose().Left().Grow()
            )
            .Loose()
            .Width(640);

    public void Init(int itemIndex, int stringIndex)
    {
        // An item without a skin is logged and left before the first widget is touched, so the
        // view keeps what it showed.
        if (CostumeRules.SkinOf(itemIndex) is not { } skin)
        {
            QelDebug.LogError($"ItemTable is null! [ index : {itemIndex} ]");
            return;
        }
        uItemCardFunc.InitItem(itemSlot_, itemIndex, 1);
        // Who is dressed by it stands beside the card already.
        itemSlot_.ShowWrapped();
        wearer_.ShowWearer(home_, skin);
        name_.SetLevelString(skin.Name);
        // A SkinText of 0 stands for no text, so the line is emptied instead of looked up.
        about_.text = skin.SkinText > 0 ? skin.SkinText.zorLevelString() : "";
        stats_.Show(skin);
        desc_.SetSystemString(stringIndex);
    }
}
