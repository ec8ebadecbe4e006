using Host;
using static Kit;

public partial class uPopupCommon : ILook
{
    private const string Crier = "m_lancer_water_204";

    public uPopupCommon() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        (contentsList_, buttonList_) = (new SceneObject[MaxIndex], new SceneObject[ButtonMax]);
        var sheet = Popup((PopupSize)frameWidth_, Title(out title_), null,
            Row(
                    Teller("meadow_lanterns", Crier, 150, 168).As(out crier_),
                    // What is left over lies evenly above and below the middle.
                    Column(
                            Space(),
                            Value(out desc_).Center().As(out contentsList_[DescIndex]),
                            Layers().As(out contentsRectTransform_).As(out contentsList_[ContentsIndex]),
                            Row(Row(Picture(out costIcon_), Value(out costValue_)).On("pill").Pad(20, 4).Hug())
                                .Center()
                                .As(out contentsList_[CoinIndex]),
                            Space()
                        )
                        .Grow()
                )
                .Loose()
                .Grow(),
            Buttons(
                Button(OnCancel, out cancleLabel_).Neutral().As(out buttonList_[CancleIndex]),
                Button(OnConfirm, out confirmLabel_).Main().As(out buttonList_[ConfirmIndex])
            ))
            .As(out frameRectTransform_).As(out PopIn entrance);
        sheet.Least = new(0, frameHeight_);
        // ShowPopup plays it, also when the window was open.
        entrance.sound = default;
        contentsList_[TiTleIndex] = title_.Transform.Parent!.SceneObject;
        return sheet;
    }
}
