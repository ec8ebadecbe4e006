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
                            Label(out itemSubTypeText_).Tint(Theme.Muted),
                            Row(Picture(out imgEquipType_, size: 26), Label(out className_), Note("notCondition_").As(out notCondition_))
                                .Tight()
                                .Hug()
                                .As(out equipTypeObj_)
                        ).Gap(14).Left(),
                        Row(Picture("helmet", 30), Label(out privateEquipHero_).Grow()).As(out privateEquipObj_),
                        // The piece's name stands on the box that offers the others. The arrow belongs to that box; the toggle says
                        // which way its list goes.
                        Layers(
                            Row(Widget(out dropdownOptionType_).Width(300).As(out toggleOptionTypeArrow_)).As(out objSelectOptionType_),
                            Row(Picture(out optionTypeImage_, size: 28), Label(out optionTypeText_).Tint(Theme.Gold).Grow()).Pad(14, 0)
                        ),
                        Space()
                    )
                    .Grow()
            ).Loose(),
            Panel(Widget(out statInfo_)).On("inset").Pad(18, 12).As(out stats_),
            Paragraph(out itemDesc_),
            Row(Picture("map", 24), Label(out itemGetPlace_).Sized(Letters.Small).Grow()).On("inset").Pad(14, 8).As(out itemGetPlaceObj_));
        dropdownOptionType_!.OnValueChanged.Bind(this, nameof(OnSelectOptionType));
        toggleOptionTypeArrow_!.Enabled = false;
        dropdownOptionType_.Caption!.SceneObject.SetActive(false);
        (optionTypeImage_.RaycastTarget, optionTypeText_.RaycastTarget) = (false, false);
        return look;
    }
}
