using Host;
using DesignConfig;

/// <summary>
/// Shows a hero, spirit, monster, item, piece of equipment or account buff. Who fills a card begins with the reset of
/// the kind and then sets what he has; what a template doesn't have is passed over, so one class serves all sizes.
/// </summary>
[Template("uis/kor/common/item_card_small_new")]
[Template("uis/kor/common/item_card_medium_new")]
[Template("uis/kor/common/item_card_large_new")]
[Template("uis/kor/common/item_card_herobook_new")]
[Template("uis/kor/common/item_card_medium_viewer")]
[Template("uis/kor/common/item_card_gacha")]
[Template("uis/kor/common/item_card_gacha_reverse")]
public partial class uItemCard : QelUIScenelet
{
    /// <summary>Sizes of cards, in the order of the templates.</summary>
    public enum Size { Small, Medium, Large, HeroBook, Viewer, Gacha, GachaReverse }

    public enum Type { Hero, Item }

    public const string SmallSpriteFolder = "herolist_small", ItemPictogramFolder = "item_pictogram", DefaultIcon = "99999";

    [Set] private Size eIconSize_;

    private long id_;
    private int itemIndex_;
    private Action? click;

    public Type eItemType_ { get; private set; }
    public long ID => id_;
    public Size IconSize { get => eIconSize_; set => eIconSize_ = value; }
    public static eResourceLocalizeType LocalizeType => GlobalDataConfig.Config.resourceLocalizeType_;

    /// <summary>What a touch of the card does. A card without one lets touches through to what it stands on.</summary>
    public Action? onClick_
    {
        get => click;
        set
        {
            click = value;
            TakeClicks();
        }
    }

    public Graphic? GetIcon => imgPortrait_ != null ? imgPortrait_ : rawimgPortrait_;
    public UIRect? GetFrameTransform => frameTrans;

    /// <summary>There is no medium one: it is a large one.</summary>
    public static uItemCard? CreateUI(Transform? parent, Size size)
    {
        if (size == Size.Medium) size = Size.Large;
        var card = UIManager.CreateUIObject<uItemCard>(parent, (int)size);
        if (card == null) return null;
        card.IconSize = size;
        if (parent is UIRect place && IsPlaceFor(card.frameTrans!, place)) card.frameTrans!.Fill();
        return card;
    }

    /// <summary>A place that was made for one card says how large it is; a list says so itself.</summary>
    private static bool IsPlaceFor(UIRect card, UIRect place) =>
        place is { Width: > 0, Height: > 0 }
        && place.Width < 2 * card.Width
        && place.Height < 2 * card.Height
        && place.GetComponent<LayoutGroup>() == null;

    public void SetID(long id) => id_ = id;

    public void ResetInfo() => itemIndex_ = 0;

    public void OnClick() => click?.Invoke();

    protected override void OnCreated() => TakeClicks();

    protected override void OnDisabled() => GlintManager.ClearGlint(ref glintSelect_);

    protected override void OnDestroyed()
    {
        foreach (var star in transcendStarObjList_.Skip(1).Concat(limitTranscendStarObjList_.Skip(1))) Destroy(star);
        transcendStarObjList_.Clear();
        limitTranscendStarObjList_.Clear();
    }

    private void TakeClicks()
    {
        foreach (var component in SceneObject.Components)
            if (component is IPointerClick) component.Enabled = click is not null;
    }
}
