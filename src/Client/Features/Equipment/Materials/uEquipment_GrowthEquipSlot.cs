using Host;
using static Kit;

/// <summary>The piece that grows, as it lies on the anvil: itself without its card, in the light of its tier.</summary>
public class uEquipment_GrowthEquipSlot : QelScenelet, ILook
{
    /// <summary>Alone on its anvil, and beside a table.</summary>
    public const float Large = 250, Small = 195;

    private const float Shine = 0.25f, ShineStrength = 0.75f;

    [Ui] private Image piece_, shine_;

    Box ILook.Look()
    {
        var shine = new Box("shine").As(out shine_).Inside();
        (shine_.Rect.AnchorMin, shine_.Rect.AnchorMax) = (new(-Shine), new(1 + Shine));
        return Place(shine, new Box("piece").As(out piece_).Inside());
    }

    public void Init(long heroID, long equipSerial)
    {
        var piece = Qel.Helpers.ItemHelper.FindEquipItem(heroID, equipSerial);
        if (piece?.ItemTable is { } item) Looks.Show(piece_, IconAtlases.Treasure(item));
        (shine_.Sprite, shine_.Additive, shine_.RaycastTarget) = ("particle/glow", 1, false);
        shine_.Color = Qel.Helpers.HeroHelper.GetHeroTierColor(piece?.ItemTier ?? 0) with { A = ShineStrength };
    }
}
