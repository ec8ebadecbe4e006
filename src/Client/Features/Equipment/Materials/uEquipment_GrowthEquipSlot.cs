using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using static Kit;

/// <summary>The piece that grows: itself on the anvil, in the light of its tier, and what its card says on a plate at its foot.</summary>
public class uEquipment_GrowthEquipSlot : QelScenelet, ILook
{
    private const float Shine = 0.25f, ShineStrength = 0.75f;

    [Ui] private Image piece_, shine_;
    [Ui] private uItemCard itemSlot;

    public uItemCard Card => itemSlot;

    /// <summary>As large as the deed deserves.</summary>
    public void Grow(float share) => piece_.Transform.LocalScale = new(share, share, 1);

    Box ILook.Look()
    {
        var shine = new Box("shine").As(out shine_).Inside();
        (shine_.Rect.AnchorMin, shine_.Rect.AnchorMax) = (new(-Shine), new(1 + Shine));
        return Place(shine, new Box("piece").As(out piece_).Inside(), Widget(out itemSlot));
    }

    /// <param name="plate">Where the middle of the card lies, as a share of the piece's size; the plate is its lower edge.</param>
    public static Box OnAnvil(
        out uEquipment_GrowthEquipSlot slot,
        float size,
        Vector2 plate,
        float plateSize,
        [CallerArgumentExpression(nameof(slot))] string name = ""
    )
    {
        var place = Widget(out slot, name).Size(size);
        slot.itemSlot.SceneObject.Put(slot.SceneObject, plate, plateSize, plateSize);
        slot.itemSlot.LeaveOutPicture();
        return place;
    }

    /// <summary>With the grade that it would have, while it is fed.</summary>
    public void Init(long heroID, long equipSerial)
    {
        var piece = Qel.Helpers.ItemHelper.FindEquipItem(heroID, equipSerial);
        uItemCardFunc.InitEquipItem_(itemSlot, piece);
        if (piece?.ItemTable is { } item) Looks.Show(piece_, IconAtlases.Treasure(item));
        (shine_.Sprite, shine_.Additive, shine_.RaycastTarget) = ("particle/glow", 1, false);
        shine_.Color = Qel.Helpers.HeroHelper.GetHeroTierColor(piece?.ItemTier ?? 0) with { A = ShineStrength };
    }
}
