using Host;

public partial class uTooltipPopup_EquipItemInfo
{
    void IDesigned.Design()
    {
        TooltipLooks.Panel(SceneObject, nameof(OnClose));
        var close = Looks.ButtonOf(SceneObject, nameof(OnClose)).SceneObject;
        close.AddComponent<LayoutElement>().IgnoresLayout = true;
        objBtnClose_ = close;
        TooltipLooks.Column(SceneObject, 10, new(28, 28, 26, 26));

        var head = Row("head", 112);
        iconTrans_.Put(head, Alignment.UpperLeft, 0, 0, 112, 112);
        TooltipLooks.Bare(iconTrans_);
        itemName_.Band(head, 0, 32, 130, 20);
        TooltipLooks.Title(itemName_, 24);
        itemSubTypeText_.Band(head, 34, 22, 130, 0);
        Looks.Write(itemSubTypeText_, TextRole.Note, 16, Alignment.MiddleLeft);

        equipTypeObj_ = new SceneObject(nameof(equipTypeObj_), head, ui: true);
        equipTypeObj_.Put(head, Alignment.LowerLeft, 130, 2, 96, 44);
        Looks.Panel(equipTypeObj_, "pill");
        imgEquipType_!.Put(equipTypeObj_, Alignment.MiddleCenter, 0, 0, 34, 34);
        Looks.Show(imgEquipType_!, null);
        notCondition_!.Put(equipTypeObj_, Alignment.MiddleCenter, 0, 0, 84, 30);
        var everybody = Theme.Write(notCondition_!.Clear(), "text", TextRole.Note);
        (everybody.Caption, everybody.Alignment) = ($"{nameof(uTooltipPopup_EquipItemInfo)}.{nameof(notCondition_)}", Alignment.MiddleCenter);
        privateEquipObj_ = new SceneObject(nameof(privateEquipObj_), head, ui: true);
        privateEquipObj_.Put(head, Alignment.LowerLeft, 130, 2, 230, 44);
        Looks.Panel(privateEquipObj_, "pill");
        Looks.Icon(privateEquipObj_, "icon", Theme.Icon("helmet")).Put(privateEquipObj_, Alignment.MiddleLeft, 10, 0, 30, 30);
        privateEquipHero_.Fill(privateEquipObj_, 46, 2, 14, 2);
        Looks.Write(privateEquipHero_, TextRole.Label, 17, Alignment.MiddleLeft);
        optionTypeImage_.Put(head, Alignment.LowerLeft, 240, 8, 32, 32);
        Looks.Show(optionTypeImage_, null);
        optionTypeText_.Put(head, Alignment.LowerLeft, 278, 8, 200, 32);
        Looks.Write(optionTypeText_, TextRole.Label, 17, Alignment.MiddleLeft, Theme.Gold);

        DesignSelector();
        TooltipLooks.Row(statInfo_, SceneObject);
        TooltipLooks.Body(TooltipLooks.Row(itemDesc_, SceneObject), 16);
        itemGetPlaceObj_ = Row(nameof(itemGetPlaceObj_), 26);
        Looks.Icon(itemGetPlaceObj_, "icon", Theme.Icon("map")).Put(itemGetPlaceObj_, Alignment.MiddleLeft, 0, 0, 24, 24);
        itemGetPlace_.Fill(itemGetPlaceObj_, 32, 0, 0, 0);
        Looks.Write(itemGetPlace_, TextRole.Note, 16, Alignment.MiddleLeft);
    }

    private void DesignSelector()
    {
        objSelectOptionType_ = Row(nameof(objSelectOptionType_), 46);
        dropdownOptionType_!.Put(objSelectOptionType_, Alignment.MiddleCenter, 0, 0, 300, 46);
        dropdownOptionType_!.OnValueChanged.Bind(this, nameof(OnSelectOptionType));
        // The arrow is part of the box; this one says which way its list goes.
        toggleOptionTypeArrow_!.Mark = null;
        toggleOptionTypeArrow_.Enabled = false;
        toggleOptionTypeArrow_.SceneObject.Clear().Put(objSelectOptionType_, Alignment.MiddleCenter, 170, 0, 24, 24);
    }

    private SceneObject Row(string name, float height) => TooltipLooks.Row(new SceneObject(name, SceneObject, ui: true), SceneObject, height);
}
