using Host;
using static Kit;
using QelNotify.Lobby;

/// <summary>The row of received things: in the middle while there is room, scrolling when there are more.</summary>
public partial class uRewardPopupList : uFrameListBase<uRewardPopupSlot>, ILook
{
    public const int MaxShowItemCount = 7;

    [Set] private QelText title_ = null!;

    private readonly Dictionary<int, ZORGlint?> effectList_ = [];
    private List<uRewardPopup.RewardInfo>? rewards_;

    Box ILook.Look() => Place(ListOf(out scrollRectEx_).Inside());

    public bool IsHeroType => rewards_ is not null && rewards_.Exists(static r => r.type_ == uRewardPopup.RewardInfo.Type.Hero);

    private int Order => ParentUIBase == null ? 1 : ParentUIBase.SortingOrder + 1;

    public void SetRewardInfo(List<uRewardPopup.RewardInfo> rewards)
    {
        rewards_ = rewards;
        Show();
    }

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        if (rewards_ is null) return;
        CardRow.Fit(scrollRectEx_, grid_!, rewards_.Count, MaxShowItemCount);
        scroll_.Clear();
        scroll_.SetScrollSize(rewards_.Count, false);
        scroll_.SetScrollPosition(0);
        // Nothing else would say that all pictures are there.
        if (rewards_.Count == 0) SetCompleteIconEvent.TempInstance.BroadCast();
    }

    protected override void OnCallback_ScrollItemSetup(int index, uRewardPopupSlot item)
    {
        if (rewards_ is null || index >= rewards_.Count) return;
        var reward = rewards_[index];
        switch (reward.type_)
        {
            case uRewardPopup.RewardInfo.Type.Hero:
                item.Init(reward.heroId, () => SettingEffect(index, item.HeroIconTrans, GlintManager.eEffectTag.ItemRewardCardMiddle));
                break;
            case uRewardPopup.RewardInfo.Type.Spirit:
                item.InitSpirit(reward.spiritId);
                break;
            case uRewardPopup.RewardInfo.Type.Icon:
                item.Init(reward.iconFolder, reward.icon, reward.name);
                break;
            default:
                item.Init(reward.itemTypeInfo_, () => SettingEffect(index, item.Trans, GlintManager.eEffectTag.ItemRewardEffect2));
                break;
        }
    }

    /// <summary>One effect for each reward, however often its card is filled.</summary>
    public void SettingEffect(int index, Transform parent, GlintManager.eEffectTag tag)
    {
        effectList_.TryGetValue(index, out var effect);
        if (effect == null) effectList_[index] = effect = Spawn(tag, parent);
        else effect.Glint.ChanageSortingOrder("UI", Order);
        if (effect != null) effect.ResetEffect();
    }

    public void HideEffects()
    {
        foreach (var effect in effectList_.Values) ZORGlint.SafeDeActive(effect, false);
    }

    protected override void OnDestroyed()
    {
        effectList_.Clear();
        base.OnDestroyed();
    }

    internal void SetTitle(QelText title) => title_ = title;

    private ZORGlint? Spawn(GlintManager.eEffectTag tag, Transform parent)
    {
        GlintManager.GetGlintOnSortingOrder(false, tag, Order, parent, out var effect, false);
        if (effect != null) effect.SetLayerRecursively((int)eLayer.UIEffect);
        return effect;
    }
}
