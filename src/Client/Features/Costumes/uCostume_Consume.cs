using Host;
using static Kit;

/// <summary>A parcel and a question about it.</summary>
[Template("uis/kor/lobby/costume_consume")]
public partial class uCostume_Consume : Component, ILook
{
    [Ui] private uItemCard itemSlot_;
    [Ui] private QelText desc_;

    Box ILook.Look() => Row(Widget(out itemSlot_).Size(96), Value(out desc_).Grow()).Loose().Width(480);

    public void Init(int itemIndex, int stringIndex)
    {
        if (Qel.Shared.CostumeRules.SkinOf(itemIndex) is null)
        {
            QelDebug.LogError($"ItemTable is null! [ index : {itemIndex} ]");
            return;
        }
        uItemCardFunc.InitItem(itemSlot_, itemIndex, 1);
        desc_.SetSystemString(stringIndex);
    }
}
