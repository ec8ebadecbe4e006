using Host;
using Qel;
using Qel.Consts;
using Qel.Logics;
using Qel.Shared;

// Portraits and icons. They may come frames later; each that is placed is announced.
public partial class uItemCard
{
    private const string HeroFolder = "hero", IconContainer = "InitializeBundles", PortraitContainer = "Hero_images";

    private const int DefaultPortrait = 99999;

    private int wantedPortrait;
    private Icon.Sprites? wantedFrom;

    public void SetHeroPortrait(int iconIndex)
    {
        Disable(imgPictogram_);
        StopLoading();
        if (eIconSize_ == Size.Small) SetImageAtlas(iconIndex);
        else if (eIconSize_ is >= Size.Medium and <= Size.GachaReverse) SetImageTexture(iconIndex);
    }

    private void SetImageAtlas(int iconIndex)
    {
        if (imgPortrait_ != null)
        {
            FitPortrait(isHead: true);
            (wantedFrom = IconsOf(SmallSpriteFolder))?.Get(iconIndex, DefaultIcon, imgPortrait_);
        }
        Announce();
    }

    private void SetImageTexture(int iconIndex)
    {
        if (imgPortrait_ == null && rawimgPortrait_ == null) return;
        if (rawimgPortrait_ != null) rawimgPortrait_.Enabled = false;
        else Disable(imgPortrait_);
        wantedPortrait = iconIndex;
        LoadPortrait(iconIndex);
    }

    private void LoadPortrait(int icon)
    {
        var async = QelAsync.Pop();
        async.Set(icon, this, static loaded => ((uItemCard)loaded.userData!).OnPortraitLoaded(loaded));
        QelResources.At(PortraitContainer).LoadAssetAsync(NumberTexts.Of(icon, "hero_images/{0}/card"), async);
    }

    private void OnPortraitLoaded(QelAsync loaded)
    {
        var (icon, texture) = (loaded.tag, (loaded.obj as BundleSystem.Asset)?.obj as Texture);
        loaded.PushSelf();
        // Meanwhile the card may show somebody else, or be gone.
        if (this == null || icon != wantedPortrait) return;
        if (texture != null) ShowPortrait(texture);
        else if (icon != DefaultPortrait) LoadPortrait(wantedPortrait = DefaultPortrait);
    }

    private void ShowPortrait(Texture texture)
    {
        if (rawimgPortrait_ != null)
        {
            rawimgPortrait_.Texture = texture.Name;
            rawimgPortrait_.Enabled = true;
        }
        else if (imgPortrait_ != null)
        {
            FitPortrait(isHead: true);
            imgPortrait_.Sprite = texture.ToSprite();
            imgPortrait_.Enabled = true;
        }
        Announce();
    }

    public void SetItemIcon(int itemIndex) => SetItemIcon(ItemTable.GetData(itemIndex));

    public void SetItemIcon(ItemTable? item)
    {
        Disable(imgPictogram_);
        heaped_ = null;
        if (item is null) return;
        itemIndex_ = item.Index;
        SetEventReward(!isBare_ && Event.instance.IsEventItem(item.Index));
        if (ShowsHero(item, item)) return;
        if (item.eSubType == ItemSubType.UseHeroSkin)
        {
            var skin = ItemTable.GetData(item.TypeValue);
            if (ShowsHero(skin, item)) return;
            item = skin;
        }
        if (item.eItemType == ItemType.Equipment && IconAtlases.Piece(item) is { } piece)
            ShowPiece(IsSmall && !isBare_ ? piece : IconAtlases.Treasure(item));
        else if (isBare_ && IconAtlases.Thing(item) is { } thing)
            ShowPiece(thing);
        else
            PlaceIcon(item.IconFolder, item.Icon, ItemConst.DefaultIcon, imgPortrait_);
        bool hasPictogram =
            item.eItemType != ItemType.Equipment
            && !string.IsNullOrWhiteSpace(item.Pictogram)
            && !item.Pictogram.Contains("-1", StringComparison.Ordinal);
        if (hasPictogram) PlaceIcon(ItemPictogramFolder, item.Pictogram, ItemConst.DefaultIcon, imgPictogram_);
        Announce();
    }

    /// <summary>Shows a piece as it lies on the anvil and over its plinth.</summary>
    private void ShowPiece(Sprite piece)
    {
        if (imgPortrait_ == null) return;
        StopLoading();
        FitPortrait(isHead: false);
        imgPortrait_.Sprite = piece;
        imgPortrait_.Enabled = true;
    }

    /// <summary>A parcel that is still closed, in place of what is in it.</summary>
    public void ShowWrapped() => ShowPiece(Theme.Icon("gift"));

    /// <summary>The shape of a piece that is still to be made.</summary>
    public void ShowPieceShape(ItemTable piece) => ShowPiece(IconAtlases.SmallPieceShape(piece) ?? IconAtlases.Treasure(piece));

    public void SetItemIcon(string folder, string icon)
    {
        PlaceIcon(folder, icon, "", imgPortrait_);
        Announce();
    }

    public void SetEquipIcon(ItemTable? item)
    {
        Disable(imgPortrait_);
        Disable(imgPictogram_);
        if (rawimgPortrait_ != null) rawimgPortrait_.Enabled = false;
        if (item is not null)
            PlaceIcon(item.IconFolder, item.Icon, ItemConst.DefaultIcon, equipPortrait_ != null ? equipPortrait_ : imgPortrait_);
    }

    public void SetNonePortrait()
    {
        StopLoading();
        Disable(imgPortrait_);
    }

    public void SetPortraitColor(Color color)
    {
        if (imgPortrait_ != null) imgPortrait_.Color = color;
        if (rawimgPortrait_ != null) rawimgPortrait_.Color = color;
    }

    /// <summary>Whether an item stands for a hero's look and shows it.</summary>
    private bool ShowsHero(ItemTable kind, ItemTable named)
    {
        if (kind.eSubType is not (ItemSubType.HeroSkin or ItemSubType.HeroLink) || named.IconFolder != HeroFolder) return false;
        SetHeroPortrait(int.TryParse(named.Icon, out int icon) ? icon : 0);
        return true;
    }

    private void PlaceIcon(string folder, string icon, string instead, Image? target)
    {
        if (target == null) return;
        var icons = IconsOf(folder);
        if (target != imgPictogram_) StopLoading();
        if (target == imgPortrait_)
        {
            FitPortrait(isHead: false);
            wantedFrom = icons;
        }
        target.Sprite = null;
        icons?.Get(icon, instead, target);
    }

    private void StopLoading()
    {
        wantedFrom?.Cancel(imgPortrait_);
        (wantedPortrait, wantedFrom) = (0, null);
    }

    private Icon.Sprites? IconsOf(string folder) => QelIcon?.At(folder, QelResources.At(IconContainer));

    private static void Disable(Image? image)
    {
        if (image != null) image.Enabled = false;
    }

    private static void Announce() => QelNotify.Lobby.SetCompleteIconEvent.TempInstance.BroadCast();
}
