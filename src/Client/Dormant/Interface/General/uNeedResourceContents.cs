/*
 * Fills an icon and a text for a resource inside a popup. The kind of resource and whether it is
 * lacking choose the text; the item table gives the icon.
 */
using Host;
using static Kit;

/// <summary>In a common popup: what something costs, or that there isn't enough of it.</summary>
[Template("uis/kor/common/needresource")]
public class uNeedResourceContents : QelUIScenelet, ILook
{
    [Ui] private QelImageText imageText_;

    public void Init(eResrouceType type, bool notEnough)
    {
        // Gold that is lacking gives 1202, for example. Other resources give 0.
        int text = (type, notEnough) switch
        {
            (eResrouceType.Gold, true) => 1202,
            (eResrouceType.Gold, false) => 3041,
            (eResrouceType.Dia, true) => 1203,
            (eResrouceType.Dia, false) => Texts.NoRubies,
            _ => 0,
        };
        // Leaves icon and text as they were.
        if (text == 0) return;
        var item = ItemTable.GetData(ItemHelper.GetResourceIndex(type));
        QelIcon?.GetIcon(item.IconFolder, item.Icon, imageText_.Image);
        imageText_.Text = text.zorSystemString();
    }

    Box ILook.Look()
    {
        var look = Place(Widget(out imageText_).At(Alignment.MiddleCenter, 0, 0, 520, 40)).Width(620).Height(108);
        // Can only be set after Widget has made imageText_.
        imageText_.text_!.Alignment = Alignment.MiddleCenter;
        return look;
    }
}
