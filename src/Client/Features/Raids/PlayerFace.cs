using Host;
using static Kit;

/// <summary>A small card with nothing but the portrait of a skin.</summary>
public class PlayerFace : Component, ILook
{
    [Ui] private Transform place_;

    private uHeroIcon? icon_;

    Box ILook.Look() => Layers(Card(out place_, 68)).Size(68);

    public void Show(int skin)
    {
        if (icon_ == null) icon_ = uHeroIcon.CreateUI(place_, uItemCard.Size.Small)!;
        icon_.SetHeroPortrait(UnitSkinTable.GetData(skin).Icon);
    }
}
