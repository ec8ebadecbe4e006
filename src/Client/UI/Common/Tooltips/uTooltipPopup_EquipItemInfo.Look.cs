using Host;
using static Kit;

public partial class uTooltipPopup_EquipItemInfo
{
    private const float Showcase = 196, CardSize = 164, RaysSize = 330;

    Box ILook.Look()
    {
        var look = Details(620, Corner(OnClose).As(out objBtnClose_),
            Row(
                Layers(Place(ShopLooks.Rays(RaysSize, 0.45f)), Row(Card(out iconTrans_, CardSize)).Center())
                    .On("well")
                    .As(out RectMask _)
                    .Size(Showcase),
                Column(
                        Space(),
                        Heading(out itemName_),
                        Row(
                            Row(Picture(out imgEquipType_, size: 30), Note("notCondition_").As(out notCondition_))
                                .Hug()
                                .As(out equipTypeObj_),
                            Note(out itemSubTypeText_).Grow()
                        ),
                        Row(Picture("helmet", 30), Label(out privateEquipHero_).Grow()).As(out privateEquipObj_),
                        Row(Picture(out optionTypeImage_, size: 32), Label(out optionTypeText_).Tint(Theme.Gold).Grow()),
                        // The arrow is part of the box; the toggle says which way its list goes.
                        Row(Widget(out dropdownOptionType_).Width(300).As(out toggleOptionTypeArrow_)).As(out objSelectOptionType_),
                        Space()
                    )
                    .Grow()
            ).Loose(),
            Panel(Widget(out statInfo_)).On("inset").Pad(18, 12),
            Paragraph(out itemDesc_),
            Row(Picture("map", 24), Label(out itemGetPlace_).Sized(Letters.Small).Grow()).On("inset").Pad(14, 8).As(out itemGetPlaceObj_));
        dropdownOptionType_!.OnValueChanged.Bind(this, nameof(OnSelectOptionType));
        toggleOptionTypeArrow_!.Enabled = false;
        return look;
    }
}
