using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>Asks how much of an item or of an achievement's progress; nothing comes of the answer.</summary>
[Template("uis/kor/common/cheatcountpopup"), Window(eUIType.lobby_CheatCountPopup)]
public class uCheatCountPopup : CheatPopup, ILook, ISample
{
    private const int defaultItem = 1, defaultWealth = 100000, defaultTicket = 10;

    [Ui] private Transform iconTrans;
    [Ui] private InputField input;
    private uItemCard iconSlot = null!;

    public int itemIndex { get; private set; }
    public int group { get; private set; }
    public int maxValue { get; private set; }
    public bool isItemCheat { get; private set; } = true;

    Box ILook.Look() => Popup(PopupSize.Narrow, Title("title"), OnCancel,
        Row(Card(out iconTrans), Input(out input).Grow()),
        Buttons(Button(OnCancel).Neutral(), Button(OnApply).Main()));

    void ISample.Fill() => Init(1112);

    public static void Open(Action<uCheatCountPopup> fill) => UIManager.OpenUI<uCheatCountPopup>(eUIType.lobby_CheatCountPopup, popup =>
    {
        if (popup != null) fill(popup);
    });

    public override IEnumerator OnCreateUI(object? param)
    {
        iconSlot = uItemCard.CreateUI(iconTrans, uItemCard.Size.Small)!;
        yield return null;
    }

    public void Init(int index)
    {
        (itemIndex, isItemCheat) = (index, true);
        iconTrans.SceneObject.SetActive(true);
        uItemCardFunc.InitItem(iconSlot, index, 0);
        input.Value = $"{DefaultValue(ItemTable.GetData(index).eSubType)}";
    }

    public void InitAchievement(int achievementGroup, int max)
    {
        (group, maxValue, isItemCheat) = (achievementGroup, max, false);
        iconTrans.SceneObject.SetActive(false);
        input.Value = "1";
    }

    public void OnApply() { }

    public void OnCancel() => OnClose();

    private static int DefaultValue(ItemSubType kind) => kind switch
    {
        ItemSubType.DeathMatchTicket or ItemSubType.CompetitionTicket or ItemSubType.OccupyTicket or ItemSubType.GuildRaidTicket
            or ItemSubType.RaidTicket => defaultTicket,
        ItemSubType.Chrome => defaultItem,
        >= ItemSubType.Energy and <= ItemSubType.GuildItemWealth => defaultWealth,
        _ => defaultItem,
    };
}

/// <summary>All currencies and tickets.</summary>
[Template("uis/kor/lobby/cheat_selectpopup"), Window(eUIType.lobby_CheatSelectPopup)]
public class uCheatSelectPopup : CheatPopup, ILook
{
    [Ui] private InfiniteScroll<uCheatButton> scroll;
    private CheatList<int, uCheatButton> buttons = null!;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClose, ListOf(out scroll));

    public override IEnumerator OnCreateUI(object? param) => (buttons = new(scroll, static (slot, key) => slot.Init(key))).MakeSlot();

    public override void OnShowUI()
    {
        base.OnShowUI();
        buttons.Show(
            ItemTable
                .table_.Values.Where(static item => item.eItemType == ItemType.Wealth)
                .Where(static item =>
                    item.eSubType is not (ItemSubType.Chrome or ItemSubType.GuildGold or ItemSubType.GuildItemWealth or ItemSubType.UserEXP)
                )
                .Select(static item => item.Index)
        );
    }
}

public class uCheatButton : Component, ILook
{
    [Ui] private QelText buttonName;
    private int itemIndex = -1;

    Box ILook.Look() => Plate(Button(OnClick, out buttonName)).Width(290);

    public void Init(int index) => buttonName.text = ItemTable.GetData(itemIndex = index).ItemName.zorLevelString();

    public void OnClick() => uCheatCountPopup.Open(popup => popup.Init(itemIndex));
}
