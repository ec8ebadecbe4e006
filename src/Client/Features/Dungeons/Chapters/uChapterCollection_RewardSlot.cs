using Host;
using static Kit;
using ItemInfo = Qel.Objects.Item.ItemInfo;

/// <summary>A reward on the bar of a chapter's stars.</summary>
public class uChapterCollection_RewardSlot : QelUIScenelet, ILook
{
    private const float EffectScale = .67f;

    [Ui] private QelText needCount_;
    [Ui] private Transform iconTransform_;
    [Ui] private SceneObject claimed_, inviting_, reached_;

    private uItemCard? itemCard_;
    private ZORGlint? effect_;
    private Action<int>? callBack_;
    private int number_;

    public uItemCard ItemCard => itemCard_ != null ? itemCard_ : itemCard_ = uItemCard.CreateUI(iconTransform_, uItemCard.Size.Small)!;

    Box ILook.Look() => Column(
        Row(Card(out iconTransform_, 66))
            .Hug()
            .Over(new Box("ring") { FillsWidth = true, FillsHeight = true }.On("selected").As(out reached_), inset: -3)
            .Over(Picture("check", 40).As(out claimed_)).WithDot(out inviting_),
        Row(Picture("star", 18), Label(out needCount_)).Flush().Center()).Flush().Center().Width(70).Height(90);

    public void Init(ItemInfo reward, int collectCount, int needCount, int maxCount, int completion, int number, Action<int>? callback)
    {
        (number_, callBack_) = (number, callback);
        if (reward.ItemTable is { } item) EntryCard.ShowItem(ItemCard, item, reward.Count);
        ItemCard.onClick_ = OnClick;
        (needCount_.text, needCount_.Color) = ($"{needCount}", collectCount >= needCount ? Theme.Gold : Theme.Cream);
        var rect = SceneObject.Rect;
        rect.AnchorMin = rect.AnchorMax = new((float)needCount / maxCount, .5f);

        bool isClaimed = number < completion, isNext = number == completion && collectCount >= needCount;
        claimed_.SetActive(isClaimed);
        inviting_.SetActive(isNext);
        // Rewards are claimed one after the other, but each that waits is marked.
        reached_.SetActive(!isClaimed && collectCount >= needCount);
        if (ItemCard.GetIcon is { } icon) icon.Grey = isClaimed ? 1 : 0;
        GlintManager.ClearGlint(ref effect_);
        if (!isNext || ParentUIBase == null) return;
        GlintManager.GetGlintOnSortingOrder(
            true,
            GlintManager.eEffectTag.AttendanceCurrentDay,
            ParentUIBase.SortingOrder + 1,
            iconTransform_,
            out effect_,
            true
        );
        if (effect_ != null) effect_.Glint.SetScaleCustom(EffectScale);
    }

    public void OnClick() => callBack_?.Invoke(number_);

    protected override void OnDestroyed() => GlintManager.ClearGlint(ref effect_);
}
