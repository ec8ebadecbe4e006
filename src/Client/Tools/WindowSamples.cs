/// <summary>
/// What the gallery and the test of all windows hand to those that show nothing by themselves: the parameter
/// that they open with, and what their callers do with them afterwards.
/// </summary>
public static partial class WindowSamples
{
    private const int ReceivedText = 3138;

    private static readonly Dictionary<eUIType, Func<object?>> parameters = new()
    {
        [eUIType.common_ContentsOpenPopup] = static () => Opened(),
        [eUIType.lobby_Guide_Popup] = static () => 8100,
        [eUIType.lobby_UserInformation] = static () => new uUserInfo.Param(0, true, true),
        [eUIType.lobby_LockNoticePopup] = static () =>
        {
            var materials = Qel.Logics.Hero.instance.materialRegistList;
            materials.Clear();
            materials.AddRange([1, 2, 3, 4, 5]);
            return new LockNoticeInfo();
        },
        [eUIType.common_NoticePopup] = static () => { Qel.Logics.Chat.instance.AddNotice(1015.zorLoginString()); return null; },
    };

    private static readonly Dictionary<eUIType, Action<UIBase>> fillings = new()
    {
        [eUIType.lobby_ContentTopFrame] = static w => uContentTopFrame.SetContent(1300144.zorSystemString(), w.SortingOrder, () => UIManager.CloseUI(w), 0),
        [eUIType.common_ContentsNoticePopup] = static w => ((uContentsNotice)w).SetContent(Qel.Shared.TownContents.GuildRaid),
        [eUIType.common_UserLevelUpEvent] = static w => ((uUserLevelUpEvent)w).Init(7, null),
        [eUIType.lobby_UserInformation] = static w => ((uUserInfo)w).RespPlayerDetail(new() { PlayerProfile = new()
        {
            UserProfile = Qel.Logics.User.instance.Profile,
            HeroProfiles = [.. Qel.Logics.Hero.instance.HeroList.Take(5).Select(static h => new Qel.Shared.HeroProfile { HeroId = h.HeroId, Unit = h.HeroUnit, Level = h.Level, Evolve = h.Evolve })],
        } }),
        [eUIType.common_CommonPopup] = static w => ((uPopupCommon)w).ShowPopup(Question(PopupType.CostTitleConfirm)),
        [eUIType.common_CommonPopup_Multi] = static w => ((uPopupCommon)w).ShowPopup(Question(PopupType.DefaultMulti)),
        [eUIType.login_BundlePatch] = static _ => QelNotify.Login.Patch_Progress.TempInstance.SendType1(eProcess.begin, 3, 10, 12, 40, 0.7f, 0.3f, eBundleGroup.StepOne),
        [eUIType.common_PatchProgress] = static _ => QelNotify.Login.Patch_Progress.TempInstance.SendType1(eProcess.begin, 3, 10, 12, 40, 0.7f, 0.3f, eBundleGroup.StepOne),
        [eUIType.login_PatchAddress] = static _ =>
        {
            var news = QelNotify.Login.Patch_Address.TempInstance;
            (news.title, news.address, news.curVersion, news.newVersion) = ("Data", "http://127.0.0.1:8080/patch", 3, 4);
            news.BroadCast();
        },
        [eUIType.login_MiniGame_Result] = static w => ((uMiniGame_Result)w).SetStatus(null, null, 83.25f, true),
        [eUIType.account_link] = static w => ((uPopupAccountLink)w).InitWithGuest(null, null),
        [eUIType.account_Transfer] = static w => ((uPopupAccountTransfer)w).ShowType(),
        [eUIType.common_TooltipPopup] = static w => ((uTooltipPopup)w).SetUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, 1L)),
        [eUIType.common_TooltipPopup_Multi] = static w => ((uTooltipPopup)w).SetUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.NormalItemInfo, 9965)),
        [eUIType.lobby_RewardPopup] = static w =>
        {
            var popup = (uRewardPopup)w;
            popup.SetTitle(ReceivedText);
            popup.SetRewards(new() { GameMoney = 12_000, Dia = 30, Items = [new() { Id = 1125, Count = 3 }, new() { Id = 41011, Count = 1 }], HeroRewards = [new() { Id = 2 }] }, null, false);
        },
        [eUIType.battle_UnlockSkillTooltip] = static w => ((uUnlockSkillTooltip)w).Init(null, 20701),
        [eUIType.common_SimpleDropDown] = static w =>
        {
            var menu = (uSimpleDropDownList)w;
            menu.ClearDropDownItem();
            menu.AddDropDownItem(1014.zorLoginString(), null);
            menu.InitDropDownItem();
        },
        [eUIType.common_PopupSimple] = static w => ((uPopupSimple)w).ShowPopup(1202.zorSystemString()),
    };

    public static void Open(eUIType type, Action<UIBase?> opened) => SamplePlayer.Enter(() => UIManager.OpenUI(type, parameters.GetValueOrDefault(type)?.Invoke(), window =>
    {
        if (window != null) fillings.GetValueOrDefault(type)?.Invoke(window);
        opened(window);
    }));

    private static ContentsOpenInfo Opened()
    {
        var info = new ContentsOpenInfo();
        info.SetInfo(TownContentsTable.table_.Values.First(static row => row.ContentsShortcuts == 1), null);
        return info;
    }

    private static PopupData<Host.Component> Question(PopupType type)
    {
        var data = uPopupCommon.MakeDefaultPopupdata<Host.Component>(type, "", "")!;
        (data.title_, data.desc_, data.resourceType_, data.cost_) = (1014.zorLoginString(), 1015.zorLoginString(), eResrouceType.Dia, 1250);
        return data;
    }
}
