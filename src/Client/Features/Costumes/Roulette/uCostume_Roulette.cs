using System.Collections;
using Host;
using Qel;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Scene;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;
using Item = Qel.Logics.Item;

/// <summary>The wheel of costumes. The server picks the prize; the wheel only turns to it.</summary>
[Template("uis/kor/lobby/costume_roulette_popup"), Window(eUIType.lobby_Costume_Roulette, UILoadInfo.ParamFlag.main)]
public class uCostume_Roulette : UIBase, ILook
{
    private const int TitleText = 20000005, SeedWithoutRecord = 9999, NoResetItemText = 60110013;
    private const float FairLight = 1.45f, GuestHeight = 350, BesideWheel = 398;

    /// <summary>Room for the wheel on a usual screen.</summary>
    private const float UsualRoom = 620;

    private const short Kind = (short)EventData.Roulette_Costume;

    [Ui] private CostumeWheel wheel_;
    [Ui] private uCostume_Roulette_SkinSlot newSkinSlot_;
    [Ui] private QelText page_;
    [Ui] private uItemCard[] heldCards_;
    [Ui] private QelText[] itemNameList_, itemCountList_;
    [Ui] private PriceTag cost_, resetCost_;
    [Ui] private SceneObject skip_cover_, pages_;

    private List<RandomBoxGroupTable> itemList = [];
    private List<CashShopTable> onSale_ = [];
    private int rouletteItemCode_, resetItemCode_, selected_;
    private bool isSkip_, isPlay_;
    private ZORGlint? resetEffect_, whirlEffect_;

    Box ILook.Look()
    {
        (heldCards_, itemNameList_, itemCountList_) = (new uItemCard[2], new QelText[2], new QelText[2]);
        Box Held(int i) => Row(Widget(out heldCards_[i], $"held{i}").Size(64),
            Column(Note(out itemNameList_[i], $"name{i}"), Value(out itemCountList_[i], $"count{i}")).Flush().Left()).On("inset").Padded();
        var guests = Place(Guest("m_ranger_light_coat_pointedhat_504", -1), Guest("m_bard_light_gown_leafwreath_404", 1)).Clipped();
        var page = Page(Layers(
            Row(
                Column(
                        Heading("onSale").Center(),
                        Widget(out newSkinSlot_).Grow(),
                        Row(IconButton("back", OnPrevious), Label(out page_).Center().Grow(), IconButton("next", OnNext))
                    )
                    .Width(286)
                    .As(out pages_),
                Layers(guests, Column(Space(), Widget(out wheel_).Size(CostumeWheel.Side), Space()).Center())
                    .As(out PictureInSpareWidth company)
                    .Before("meadow_lanterns", FairLight, PictureKinds.LandmarkScreen)
                    .Grow(),
                Column(
                        Held(0),
                        Held(1),
                        Button(OnCostumeRewardInfo).WithIcon("search").Neutral(),
                        Seller().Grow(),
                        CostButton(out resetCost_, OnResetRoulette).Neutral(),
                        CostButton(out cost_, OnRoulette).Height(68)
                    )
                    .Width(276)),
            Cover(OnSkip).Over(Note("skip").Center(), Alignment.LowerCenter).As(out skip_cover_).Hidden()));
        company.Hold(guests.Element, UsualRoom);
        return page;
    }

    /// <summary>Among her clothes, between what somebody has and what it costs.</summary>
    private static Box Seller()
    {
        var window = new Box("seller").On("well").As(out RectMask _).Before(out var scene);
        Looks.ShowPlace(scene, "hall_laundry/m_rogue_water_331?carries=tickets+akimbo", view: PictureKinds.PodiumHost);
        scene.Color = Color.White;
        return window;
    }

    /// <summary>Stands beside the wheel where a wide screen has room for it.</summary>
    private static Box Guest(string who, int side)
    {
        var figure = new Box("figure").As(out Image image);
        Looks.Show(image, PictureKinds.Standing.Of(who));
        const float Width = GuestHeight * 352 / 512;
        return Place(
                ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 4, Width * 0.7f, 34),
                figure.At(Alignment.LowerCenter, 0, 0, Width, GuestHeight)
            )
            .At(Alignment.LowerCenter, side * BesideWheel, 26, Width, GuestHeight);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<ItemEvent>(_ => ShowHeld());
        uUserBaseInfo.Change(uUserBaseInfo.eInfoType.DefaultResources);
        SetNewSkins();
        Init();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        GlintManager.ClearGlint(ref resetEffect_);
        GlintManager.ClearGlint(ref whirlEffect_);
        base.OnHideUI();
    }

    public override void SetBaseUI() =>
        uContentTopFrame.SetContent(TitleText.zorSystemString(), SortingOrder, true, OnClose, 0, icon: Theme.Icon("wheel"));

    public void OnClose()
    {
        if (!isPlay_) SceneManager.instance!.ChangePriviousView(null);
    }

    public void OnSkip() => isSkip_ = true;
    public void OnCostumeRewardInfo() => UIManager.OpenUI(eUIType.lobby_Costume_RewardInfo);
    public void OnCostumeDetail(int skinIndex) => UIManager.OpenUI(eUIType.lobby_Costume_DetailPopup, skinIndex);

    public void OnChangedSelection(int index)
    {
        selected_ = (index + onSale_.Count) % onSale_.Count;
        page_.text = $"{selected_ + 1} / {onSale_.Count}";
        newSkinSlot_.Init(ItemTable.GetData(onSale_[selected_].ConditionValue).TypeValue, onSale_[selected_], OnCostumeDetail);
    }

    public void OnRoulette()
    {
        if (cost_.IsShort) Dialog.Note(Texts.NoTickets);
        else if (!isPlay_) Event.instance.RequestEventRouletteReward(Kind, OnSpun);
    }

    public void OnResetRoulette()
    {
        if (isPlay_) return;
        if (resetCost_.IsShort)
        {
            Dialog.Note(NoResetItemText.With(ItemTable.GetData(resetItemCode_).ItemName.zorLevelString()));
            return;
        }
        ShowReset();
        Event.instance.RequestEventReset(Kind, Init);
    }

    private void OnPrevious() => OnChangedSelection(selected_ - 1);
    private void OnNext() => OnChangedSelection(selected_ + 1);

    private void Init()
    {
        if (this == null || !IsShow) return;
        isSkip_ = isPlay_ = false;
        skip_cover_.SetActive(false);
        // Whoever wanted to go back while it turned can do so now.
        uContentTopFrame.SetBackButtonAction(OnClose);
        var live = Event.instance.GetEventInfo(EventData.Roulette_Costume, true);
        (rouletteItemCode_, resetItemCode_) = CostumeWheelRules.ItemsOf(
            live is null ? null : EventAdminTable.table_.FindData(live.EventIndex)
        );
        wheel_.Show(
            itemList = CostumeWheelRules.Prizes(Event.instance.GetEventProgress(EventData.Roulette_Costume)?.Progress ?? SeedWithoutRecord)
        );
        ShowHeld();
    }

    private void SetNewSkins()
    {
        var now = TimeHelper.GetUtcNow();
        onSale_ = [.. CashShopTable.table_.Values.Where(row => row.eCashShopType == CashShopType.Costume
            && ShopRules.IsOnSale(row, now, undated: true)
            && ItemTable.table_.FindData(row.ConditionValue) is not null).OrderBy(static row => row.KeyValue)];
        pages_.SetActive(onSale_.Count > 0);
        if (onSale_.Count > 0) OnChangedSelection(0);
    }

    /// <summary>Shows what the player holds, but not while the wheel turns: the counts would give the prize away.</summary>
    private void ShowHeld()
    {
        if (isPlay_) return;
        foreach (var (i, code) in new[] { rouletteItemCode_, resetItemCode_ }.Index())
        {
            uItemCardFunc.InitItem(heldCards_[i], code, 0);
            heldCards_[i].onClick_ = () => ItemHelper.OnItemTooltip(code, false);
            itemNameList_[i].SetLevelString(ItemTable.GetData(code).ItemName);
            itemCountList_[i].SetSystemString(Texts.Times, Utill.GetNumericString(Item.instance.GetItem(code)?.Count ?? 0));
        }
        cost_.Show(rouletteItemCode_, CostumeWheelRules.SpinCost);
        resetCost_.Show(resetItemCode_, CostumeWheelRules.ResetCost);
    }

    /// <summary>The prize is the player's at once, whatever becomes of the window.</summary>
    private void OnSpun(EventRewardResp answer)
    {
        if (!answer.Result) return;
        isPlay_ = answer.Rewards is not null && this != null && IsShow;
        ItemHelper.ProcessRewards(answer.Rewards, true);
        if (!isPlay_) return;
        var (code, count) = CostumeWheel.PrizeOf(answer.Rewards!);
        StartTask(
            CoUpdateRoulette(
                answer.Rewards!,
                code is null ? 0 : itemList.FindIndex(entry => entry.TableIndex == code && entry.Min == count)
            )
        );
    }

    private IEnumerator CoUpdateRoulette(Rewards rewards, int targetIndex)
    {
        skip_cover_.SetActive(true);
        ShowUIEffect(GlintManager.eEffectTag.Roulette_Whirl, wheel_.Transform, ref whirlEffect_, 1);
        yield return wheel_.TurnTo(targetIndex, () => isSkip_);
        HideUIEffect(whirlEffect_);
        // Even if the new prizes never come, the screen can be left.
        uRewardPopup.Open(Texts.Rewards, rewards, () =>
        {
            ShowReset();
            Init();
            Event.instance.RequestEventProgress(Kind, Init);
        }, isAllowEmpty: true);
    }

    private void ShowReset()
    {
        if (this == null || !IsShow) return;
        ShowUIEffect(GlintManager.eEffectTag.Roulette_Reset, wheel_.Transform, ref resetEffect_, 1);
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Event, false);
    }
}
