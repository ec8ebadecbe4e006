using Host;
using static Kit;

/// <summary>A cell with the icon of a thing, a frame for its rarity and marks for its selection.</summary>
public partial class ItemIcon : QelUIScenelet, ILook
{
    private const int Rarities = 5;

    [Ui] public Image icon_;
    [Ui] public Image? rarityImg_;
    [Set] public Sprite?[] raritySprite_ = [];
    [Set] public SceneObject[]? selectObj_;

    private bool isActive_;

    public Image Icon => icon_;

    public int Rarity { get; set; }

    /// <summary>Only the state; <see cref="IsSelected"/> shows it too.</summary>
    public bool IsSelect { get; set; }

    public bool IsSelected
    {
        get => IsSelect;
        set
        {
            IsSelect = value;
            foreach (var mark in selectObj_ ?? []) mark.SetActive(value);
        }
    }

    public bool IsActive
    {
        get => isActive_;
        set
        {
            isActive_ = icon_.Enabled = value;
            rarityImg_.SafeEnabled(value);
            IsSelected = false;
        }
    }

    /// <param name="rarity">Below 0 there is no frame.</param>
    public void Init(string iconFolder, string icon, int rarity)
    {
        QelIcon?.GetIcon(iconFolder, icon, icon_);
        IsSelected = false;
        rarityImg_.SafeEnabled(rarity >= 0);
        if (rarity >= 0) ShowRarity(rarity);
    }

    /// <param name="callback">Called at once; the icon may come later.</param>
    public void Init(string iconFolder, string icon, int rarity, Action? callback)
    {
        QelIcon?.GetIcon(iconFolder, icon, icon_);
        callback?.Invoke();
        ShowRarity(rarity);
        IsSelected = false;
    }

    private void ShowRarity(int rarity)
    {
        Rarity = rarity;
        // What is rarer than all frames gets the last one.
        if (rarityImg_ != null && raritySprite_.Length > 0)
            rarityImg_.Sprite = raritySprite_[Math.Clamp(rarity, 0, raritySprite_.Length - 1)];
    }

    Box ILook.Look()
    {
        var look = Place(
            Place().On("grade0").As(out rarityImg_), Picture(out icon_).Inside(12, 12, 12, 12),
            Place().On("selected").As(out SceneObject mark).Inside(-4, -4, -4, -4).Hidden()).Size(96);
        raritySprite_ = [.. Enumerable.Range(0, Rarities).Select(static rarity => new Sprite("panel/grade" + rarity))];
        selectObj_ = [mark];
        return look;
    }
}
