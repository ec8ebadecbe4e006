using Qel.Shared;
using QelMessenger;
using QelNotify;

/// <summary>Shows what other parts of the game want to be told to the player.</summary>
public class UIAlertMessage : QelScenelet
{
    protected override void OnCreated() => OpenMessageBox.Regist(OnNotify_Alert);

    protected override void OnDestroyed() => OpenMessageBox.UnRegist(OnNotify_Alert);

    public void OnNotify_Alert(IMessenger message)
    {
        if (message is not OpenMessageBox alert) return;
        string? title = alert.title;
        string text = alert.message;
        if (alert.type == eAlertType.ResultCode) (title, text) = TextOf(alert.resultCode, alert.respName, title);

        bool asks = alert.type == eAlertType.YesOrNo;
        // The message is used again as soon as it was heard.
        var callback = alert.callback;
        void Answer(bool confirmed)
        {
            if (confirmed || !asks) callback?.Invoke();
        }

        if (title == "") uPopupCommon.OpenUI(asks ? PopupType.ConfirmMulti : PopupType.DefaultMulti, text, Answer);
        else uPopupCommon.OpenUI(asks ? PopupType.TitleConfirmMulti : PopupType.TitleMulti, text, title!, Answer);
    }

    private static (string? Title, string Text) TextOf(int resultCode, string? respName, string? title)
    {
        switch (resultCode)
        {
            case ResultCode.InsufficientEnergy: return (System(1132), System(1204));
            case ResultCode.ContentsNotOpen: return (System(1130034), System(1130035));
            case ResultCode.CompetitionPvPCalcRankTime: return (title, System(5164));
        }
        int text = resultCode switch
        {
            ResultCode.Timeout => 2008,
            ResultCode.InternalError => 2009,
            ResultCode.InvalidParameter => 2010,
            ResultCode.ProcessedAlready => 2011,
            ResultCode.ProcessingAlready => 2012,
            ResultCode.ReachedLimit => 2013,
            ResultCode.IllegalCondition => 2014,
            ResultCode.NotReady => 2015,
            ResultCode.InsufficientUserLevel => 2016,
            ResultCode.InsufficientGameMoney => 2017,
            ResultCode.InsufficientDia => 2018,
            ResultCode.InsufficientHeroUpgrade => 2020,
            ResultCode.InsufficientChrome => 2021,
            ResultCode.NotFoundNeedDungeonRecord => 2025,
            ResultCode.PvPSeasonOff => 2022,
            ResultCode.ShrineClosed => 2023,
            ResultCode.UserPartyFull => 2024,
            ResultCode.GuildNoUser => 2005,
            ResultCode.GuildConditions => 2003,
            ResultCode.CntMax => 2002,
            ResultCode.Class => 2001,
            ResultCode.InputData => 2006,
            ResultCode.GuildName => 2004,
            ResultCode.PubMissionStart => 2007,
            _ => 0,
        };
        return (title, text > 0 ? text.zorLoginString() : string.Format(2026.zorLoginString(), respName, resultCode));
    }

    private static string System(int index) => index.zorSystemString();
}
