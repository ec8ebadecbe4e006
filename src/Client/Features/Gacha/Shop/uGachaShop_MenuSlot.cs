using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The tab of one kind of summon.</summary>
[Template("uis/kor/lobby/gachashop_new_menuslot")]
public class uGachaShop_MenuSlot : uFrameBase, ILook
{
    private const int FirstTenTitle = 50019001, AccessoriesTitle = 50019002;

    [Ui] private Toggle toggle_;
    [Ui] private uNotification notification_;
    [Set] private TreasureType treasureType_;

    private Action<TreasureType>? callback_;

    public Toggle Toggle => toggle_;
    public TreasureType treasureType => treasureType_;

    Box ILook.Look() =>
        Row(Box.Tab(out toggle_, nameof(toggle_)).Says(Texts.Heroes).OnChange(OnToggle).WithDot(out notification_).Grow().Height(48))
            .Height(48);

    /// <summary>A bar of tabs, of which one is on.</summary>
    public static Box Menu(out List<uGachaShop_MenuSlot> slots, TreasureType[] kinds, string name)
    {
        var bar = Row([.. Several(out slots, kinds.Length, name: name).Select(static slot => slot.Grow())]).Tight();
        var group = bar.Element.AddComponent<ToggleGroup>();
        foreach (var (slot, kind) in slots.Zip(kinds)) (slot.treasureType_, slot.toggle_.Group) = (kind, group);
        return bar;
    }

    /// <param name="callback">Without one the choice is announced.</param>
    public void Init(Action<TreasureType>? callback)
    {
        callback_ = callback;
        int title = treasureType_.BaseKind() switch
        {
            TreasureType.FirstSummonHero10 => FirstTenTitle,
            TreasureType.Accessories => AccessoriesTitle,
            var kind => ContentHelper.GetGachaTitle(
                new TreasureTable { TreasureType = (short)kind, ProbabilityValue = (short)ProbabilityValue.Default }
            ),
        };
        toggle_.SetTitle(title);
        notification_.SetCheckData(DrawingManager.FreeBadgeOf(treasureType_));
    }

    public void OnToggle(bool isOn)
    {
        if (!isOn) return;
        if (callback_ is not null)
        {
            callback_(treasureType_);
            return;
        }
        var summons = DrawingManager.instance!;
        var key = summons.SelectedTreasureKey;
        key.ChangeTreasureType(treasureType_);
        GachaNotify.OnSelectMenu(summons.TreasureGroup.ContainsKey(key) ? key : TreasureKey.GetTreaseureKey(treasureType_));
    }
}
