using Host;
using static Kit;

public partial class uPopupCommon : ILook
{
    private const float CrestSize = 116, SignSize = 70, AboveSheet = 54;

    public uPopupCommon() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        (contentsList_, buttonList_) = (new SceneObject[MaxIndex], new SceneObject[ButtonMax]);
        var sheet = Popup((PopupSize)frameWidth_, Title(out title_), null,
            // What is left over lies evenly above and below the middle.
            Column(
                    Space(),
                    Column(Value(out desc_).Center().Inked()).On("paper").Pad(24, 18).As(out contentsList_[DescIndex]),
                    Layers().As(out contentsRectTransform_).As(out contentsList_[ContentsIndex]),
                    Row(Row(Picture(out costIcon_, size: 42), Heading(out costValue_).Tint(Theme.Cream)).On("pill").Pad(24, 6).Hug())
                        .Center()
                        .As(out contentsList_[CoinIndex]),
                    Space()
                )
                .Gap(14)
                .Grow(),
            Buttons(
                Button(OnCancel, out cancleLabel_).Neutral().As(out buttonList_[CancleIndex]),
                Button(OnConfirm, out confirmLabel_).Main().As(out buttonList_[ConfirmIndex])
            ))
            .As(out frameRectTransform_).As(out PopIn entrance);
        // The medal above the sheet belongs to the height.
        sheet.Least = new(0, frameHeight_ - AboveSheet);
        sheet.Over(Crest(out sign_).As(out crest_), Alignment.UpperCenter, inset: -AboveSheet);
        // The title begins below the part of the crest that lies on the sheet.
        var room = new Box("room").Height(CrestSize - AboveSheet - 4).As(out crestRoom_);
        sheet.Add(room);
        crestRoom_.Transform.SiblingIndex = 1;
        // ShowPopup plays it, also when the window was open.
        entrance.sound = default;
        contentsList_[TiTleIndex] = RibbonOf(title_);
        return sheet;
    }

    /// <summary>What the dialog is about, on a medal at its upper edge.</summary>
    private static Box Crest(out Image sign) =>
        Place(
                Picture("disc", CrestSize).At(Alignment.MiddleCenter, 0, 0, CrestSize, CrestSize),
                Picture(out sign).At(Alignment.MiddleCenter, 0, 0, SignSize, SignSize)
            )
            .Width(CrestSize)
            .Height(CrestSize);
}
