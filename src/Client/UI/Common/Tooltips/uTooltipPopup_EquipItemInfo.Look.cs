using Host;
using static Kit;

public partial class uTooltipPopup_EquipItemInfo
{
    Box ILook.Look()
    {
        var look = Details(560, Corner(OnClose).As(out objBtnClose_),
            Row(Card(out iconTrans_, 112), Column(Heading(out itemName_), Note(out itemSubTypeText_), Row(
                Row(Picture(out imgEquipType_, size: 34), Note("notCondition_").Center().As(out notCondition_))
                    .On("pill")
                    .Padded(8)
                    .Center()
                    .Hug()
                    .As(out equipTypeObj_),
                Row(Picture("helmet", 30), Label(out privateEquipHero_)).On("pill").Padded(8).Hug().As(out privateEquipObj_),
                Picture(out optionTypeImage_, size: 32), Label(out optionTypeText_).Tint(Theme.Gold).Grow())).Tight().Left()).Loose(),
            // The arrow is part of the box; the toggle says which way its list goes.
            Row(Widget(out dropdownOptionType_).Width(300).As(out toggleOptionTypeArrow_)).Center().As(out objSelectOptionType_),
            Widget(out statInfo_),
            Paragraph(out itemDesc_),
            Row(Picture("map", 24), Note(out itemGetPlace_).Grow()).As(out itemGetPlaceObj_));
        dropdownOptionType_!.OnValueChanged.Bind(this, nameof(OnSelectOptionType));
        toggleOptionTypeArrow_!.Enabled = false;
        return look;
    }
}
