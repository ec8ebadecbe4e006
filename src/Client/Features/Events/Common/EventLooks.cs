using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using static Kit;
using User = Qel.Logics.User;
using Event = Qel.Logics.Event;

/// <summary>Pieces that the screens of events repeat.</summary>
internal static class EventLooks
{
    public const int RewardTitle = Texts.Rewards, OwnedText = Texts.Times;

    private const int PeriodText = 1090061, NoEndText = 1050055, TodayText = 1300173;

    private static readonly ConditionalWeakTable<object, StrongBox<Action<int, Component>>> fills = [];

    /// <summary>Who presents an event, in the pose that is his there.</summary>
    public static void ShowPresenter(this Image image, EventScenes.Scene scene) =>
        image.ShowPicture(PictureKinds.Presenter.Of(scene.Pose, scene.Model));

    /// <summary>Puts a box at a place in a picture, measured from its middle.</summary>
    public static Box At(this Box box, Box on, Vector2 place, float width, float height)
    {
        box.Width(width).Height(height).Element.Put(on.Element, Alignment.MiddleCenter, 0, 0, width, height).AnchoredPosition = place;
        return box;
    }

    /// <summary>Fills a list anew and keeps its position.</summary>
    public static void Show<TSlot, TItem>(this InfiniteScroll<TSlot> list, IReadOnlyList<TItem> items, Action<TSlot, TItem> fill)
        where TSlot : Component
    {
        var latest = fills.GetOrCreateValue(list);
        latest.Value = (index, slot) =>
        {
            if (index < items.Count) fill((TSlot)slot, items[index]);
        };
        if (!list.IsReady) list.Setup((index, slot) => latest.Value(index, slot));
        list.SetScrollSize(items.Count, false);
        list.Refresh();
    }

    /// <summary>One slot for each item, made as they are needed.</summary>
    public static void Show<TSlot, TItem>(
        this List<TSlot> slots,
        Transform parent,
        IReadOnlyList<TItem> items,
        Action<TSlot, TItem, int> fill
    )
        where TSlot : Component, new()
    {
        while (slots.Count < items.Count) slots.Add(Templates.Get<TSlot>().Copy(parent.SceneObject).GetComponent<TSlot>()!);
        foreach (var (index, slot) in slots.Index())
        {
            slot.SceneObject.SetActive(index < items.Count);
            if (index < items.Count) fill(slot, items[index], index);
        }
    }

    /// <summary>A tap on it explains the item. One that is taken is grey, and none says that it belongs to an event.</summary>
    public static void ShowReward(this uItemCard card, int item, int count, bool isTaken = false)
    {
        var row = ItemTable.table_.FindData(item);
        card.SceneObject.SetActive(row is not null);
        if (row is null)
        {
            QelDebug.LogError($"ItemTable is null! [ itemIndex : {item} ]");
            return;
        }
        if (HeroOf(item) is { } hero) uItemCardFunc.InitHero(card, hero.Index, applyMaxStar: true);
        else if (row.eItemType != ItemType.Equipment) uItemCardFunc.InitItem(card, item, count);
        else
        {
            uItemCardFunc.InitEquipItem(card, row, row.Seal);
            card.SetCountTextObject(count > 0);
            card.SetItemCount(count);
        }
        // One star says nothing, and would be read as another number beside the amount.
        if (HeroOf(item) is null && row.eItemType != ItemType.Equipment && row.ItemStar <= 1) card.SetStars(0);
        card.SetEventReward(false);
        card.SceneObject.GetOrAddComponent<uGrayScale>().Init(!isTaken, false);
        card.onClick_ = () => ItemHelper.OnItemTooltip(item, false);
    }

    /// <summary>A sheet before its place.</summary>
    public static Box BeforePlace(this Box sheet, string place, float light = 1)
    {
        FestivalGround.Lay(sheet.Element, place, light);
        return sheet;
    }

    /// <summary>Lays a place behind the sheet of a page.</summary>
    public static Box PageBeforePlace(this Box page, string place, float light = 1)
    {
        FestivalGround.Lay(page.Element.Transform.Children[0].SceneObject, place, light);
        return page;
    }

    /// <summary>A list that lies before a place without a tray; what hangs or shines on its cards is seen whole.</summary>
    /// <param name="beyond">How far that reaches over the list's edges.</param>
    public static Box WithoutTray(this Box list, float beyond = 40)
    {
        list.Element.GetComponent<Image>()!.Color = Color.Clear;
        list.Element.GetComponentInChildren<RectMask>(includeInactive: true)!.Margin = beyond;
        return list;
    }

    /// <summary>The hero who comes as that item, if it is one.</summary>
    public static UnitTable? HeroOf(int item) =>
        ItemTable.GetData(item) is { eSubType: ItemSubType.HeroLink } link ? UnitTable.table_.FindData(link.TypeValue) : null;

    public static void Glow(
        this Component on,
        bool isOn = true,
        GlintManager.eEffectTag tag = GlintManager.eEffectTag.AttendanceCurrentDay
    ) => on.SceneObject.GetOrAddComponent<EventGlow>().Show(tag, isOn);

    /// <summary>For effects that stay: unlike <see cref="Glow"/>, it doesn't begin anew while it is on.</summary>
    public static void Shine(this Component on, bool isOn, GlintManager.eEffectTag tag = GlintManager.eEffectTag.AttendanceCurrentDay) =>
        on.SceneObject.GetOrAddComponent<EventGlow>().Keep(tag, isOn);

    /// <summary>The sound and the burst of a claim.</summary>
    public static void Collect(this Component on)
    {
        QelUISoundPlayer.PlaySound(eUISound.Reward_Check, false);
        on.Glow(true, GlintManager.eEffectTag.AttendanceCollect);
    }

    public static string NameOf(int item) => ItemTable.GetData(item).ItemName.zorLevelString();
    public static string Amount(int item, int count) => $"{NameOf(item)} x{Utill.GetNumericString(count)}";
    public static string Say(int systemText, params object[] values) => string.Format(systemText.zorSystemString(), values);
    public static string Mission(int missionText, params object[] values) =>
        missionText < 0 ? "" : CountedWords.Fill(missionText.zorMissionString(), values);
    public static string Owned(int item) => Say(OwnedText, Utill.GetNumericString(ItemRow.Owned(item)));

    public static string LeftToday() =>
        $"{Say(TodayText)} {TimeHelper.GetLeftText(Event.GetRemainTimeToDailyReset(TimeHelper.DailyResetTime))}";

    /// <summary>A gauge's row has no end, but each of its weeks has.</summary>
    public static string Period(EventInfo info) => Say(PeriodText,
        EventAdminTable.GetData(info.EventIndex) is { EventEndDate: EventCalendar.NoBound, eEventData: not EventData.Mission_FullMoon }
            ? Say(NoEndText) : TimeHelper.GetLeftText(info.EndTime - TimeHelper.GetUtcNow()));

    /// <summary>Tells the player if the reward is more than he can carry.</summary>
    public static bool Fits(int item, int count)
    {
        bool isTooMuch = User.instance.CheckResourceMax(item, count);
        if (isTooMuch) Dialog.Note(Say(Texts.CannotCarryMore, NameOf(item)));
        return !isTooMuch;
    }

    /// <summary>Calls back when the counters have been fetched anew.</summary>
    public static void ClaimAchievement(AchievementTable row, Action fetched, Action<Rewards>? got = null)
    {
        if (!Fits(row.RewardIndex, row.RewardNum)) return;
        ClientCoroutine.Start(ProtocolLobby.AchievementRewardReq, row.Index, (AchievementRewardResp answer) =>
        {
            ClientCoroutine.Start(ProtocolLobby.AchievementRecordReq, fetched);
            if (answer.Rewards is not { } rewards) return;
            uRewardPopup.Open(RewardTitle, rewards);
            got?.Invoke(rewards);
        });
    }

    /// <summary>What a box or a parcel holds.</summary>
    public static void ShowContents(int item)
    {
        if (ItemTable.GetData(item).eSubType is not (ItemSubType.Gacha or ItemSubType.Package))
        {
            ItemHelper.OnItemTooltip(item, false);
            return;
        }
        var param = uPackageItem_InfoPopup.Param.Pop();
        param.tableInfo = new(uPackageItem_InfoPopup.Param.TableType.ItemTable, item, isShowMinMax: true);
        param.folder = "itemtable_icon";
        param.showTip = true;
        UIManager.OpenUI(eUIType.lobby_PackageItemInfoPopup, param);
    }
}

/// <summary>The effects on an element, which go back to their pool with it.</summary>
public class EventGlow : QelUIScenelet
{
    private readonly Dictionary<GlintManager.eEffectTag, ZORGlint?> effects = [];
    private readonly HashSet<GlintManager.eEffectTag> kept = [];

    public void Keep(GlintManager.eEffectTag tag, bool isOn)
    {
        if (ParentUIBase != null && (isOn ? kept.Add(tag) : kept.Remove(tag))) Show(tag, isOn);
    }

    public void Show(GlintManager.eEffectTag tag, bool isOn)
    {
        if (ParentUIBase is not { } window) return;
        var effect = effects.GetValueOrDefault(tag);
        if (isOn) window.ShowUIEffect(tag, Transform, ref effect, 1);
        else window.HideUIEffect(effect);
        effects[tag] = effect;
    }

    protected override void OnDisabled()
    {
        foreach (var tag in kept) Show(tag, false);
        kept.Clear();
    }

    protected override void OnDestroyed()
    {
        foreach (var made in effects.Values)
        {
            var effect = made;
            GlintManager.ClearGlint(ref effect);
        }
    }
}
