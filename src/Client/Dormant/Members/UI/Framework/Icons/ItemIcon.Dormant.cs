/*
 * Opens the icon's rarity and selection parts to other code; the colour can only be set.
 */
using Host;

public partial class ItemIcon
{
    public Sprite?[] RaritySprite => raritySprite_;
    public Image? RarityImg => rarityImg_;
    public SceneObject[]? SelectObject => selectObj_;
    public Color IconColor { set => icon_.Color = value; }
}
