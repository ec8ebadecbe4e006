using Host;
using static Kit;
using Qel.Shared;
using static uTooltipPopup;

/// <summary>One buff of the account. A touch explains it.</summary>
[Template("uis/kor/common/buffslot")]
public class uBuffSlot : QelScenelet, ILook
{
    private uItemCard? itemSlot_;
    private Qel.Objects.Buff? buff_;

    Box ILook.Look() => Place().Size(36);

    public uItemCard? ItemCard
    {
        get
        {
            if (itemSlot_ != null) return itemSlot_;
            itemSlot_ = uItemCard.CreateUI(transform, uItemCard.Size.Small);
            if (itemSlot_ == null) return null;
            itemSlot_.Fill(gameObject);
            itemSlot_.SetBuffReset();
            itemSlot_.onClick_ = OnClick;
            return itemSlot_;
        }
    }

    public void Init(Qel.Objects.Buff buff)
    {
        buff_ = buff;
        var card = ItemCard;
        if (card == null || buff.BuffTable is not { } row) return;
        card.SetHeroBuff(row.eBuffPopupType == BuffPopupType.EventBuffPopup);
        card.SetItemIcon(row.BuffIconFolder, row.BuffIconPrefebName);
    }

    public void OnClick()
    {
        if (buff_ is not null) OpenUI(MakeTooltipPopupData(eTooltipContentsType.BuffInfo, buff_), false);
    }
}
