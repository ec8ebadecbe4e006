/*
 * Builds the parts of one slot: pill, icon, amount, the text for changes and, where asked, a plus
 * button. The strip's Design calls it once for each entry of its table, before anything is written
 * to the slot.
 */
using Host;
using eInfoType = uUserBaseInfo.eInfoType;

public partial class uUserBaseInfo_ResourcesSlot
{
    internal void Design(eInfoType info, eResrouceType type, float width, Action<Button>? bindPlus)
    {
        (infoType_, resourcesType_) = (info, type);
        SceneObject.Rect.SizeDelta = new(width, 34);
        Looks.Panel(SceneObject, "pill");
        Looks.Icon(SceneObject, "icon", ResourceIcons.Of(type)).Put(SceneObject, Alignment.MiddleLeft, -4, 0, 38, 38);
        amount_ = Looks.Write(new SceneObject("amount", SceneObject, ui: true).AddComponent<QelText>(), TextRole.Value, 18);
        amount_.Alignment = Alignment.MiddleRight;
        // The icon reaches from -4 to 34, where the amount begins. The plus takes 27 + 5 = 32 at
        // the right, so a margin of 41 leaves 9 between them.
        amount_.Fill(SceneObject, 34, 2, bindPlus is null ? 14 : 41, 3);
        countAni_ = Looks
            .Write(new SceneObject("change", SceneObject, ui: true).AddComponent<QelText>(), TextRole.Value, 18)
            .SceneObject.AddComponent<uCountAnimation>();
        // One slot's height below the middle, so that it doesn't cover the amount.
        countAni_.Put(SceneObject, Alignment.MiddleCenter, 0, -34, width, 24);
        countAni_.endPos_ = new(0, -60);
        Looks.Edge(countAni_.GetComponent<QelText>()!);
        // Empty until the first change is shown.
        countAni_.GetComponent<QelText>()!.text = "";
        if (bindPlus is null) return;
        var plus = new SceneObject("plus", SceneObject, ui: true);
        plus.Put(SceneObject, Alignment.MiddleRight, -5, 0, 27, 25);
        var button = plus.AddComponent<Button>();
        Theme.Dress(button, ButtonTone.Second);
        Looks.Icon(plus, "icon", Theme.Icon("plus")).Fill(plus, 5, 3, 5, 5);
        bindPlus(button);
    }
}
