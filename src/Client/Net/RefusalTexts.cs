using Qel.Shared;
using static Qel.Shared.ResultCode;

/// <summary>What a player reads when the server refuses a request: words of the request's own, else those of the result code.</summary>
public static partial class RefusalTexts
{
    private const int ServerFailed = 2009, NoWords = 2026;

    /// <summary>The answer says no, but nothing has failed: its screens go on by themselves.</summary>
    public static bool IsNoFailure(Response refusal) => OwnOf(refusal) is { Text: 0 };

    /// <summary>The refusal has words of its own, so it is an ordinary part of the game.</summary>
    public static bool IsExpected(Response refusal) => OwnOf(refusal) is not null;

    /// <summary>Tells the player why he was refused.</summary>
    public static void Tell(Response refusal)
    {
        if (OwnOf(refusal) is not { } own) QelNotify.OpenMessageBox.ServerResultCodeInAlert(refusal.ResultCode, refusal.GetType().Name);
        else if (own.Stays) uPopupCommon.OpenUI(PopupType.Default, own.Text);
        else if (own.Text > 0) Dialog.Note(own.Text);
    }

    public static string Of(Response refusal) => Of(refusal.GetType().Name, refusal.ResultCode).Text;

    /// <param name="answer">The name of the answer's class.</param>
    public static (string Title, string Text) Of(string? answer, int code)
    {
        if (answer is not null && own.TryGetValue((answer, code), out var words) && words.Text > 0)
            return ("", words.Text.zorSystemString());
        if (code == InsufficientEnergy) return (Texts.Notice.zorSystemString(), Texts.OutOfEnergy.zorSystemString());
        if (code == ContentsNotOpen) return (Texts.ClosedForNow.zorSystemString(), Texts.BeingRepaired.zorSystemString());
        if (LoginTextOf(code) is > 0 and var old) return ("", old.zorLoginString());
        if (general.TryGetValue(code, out int text)) return ("", text.zorSystemString());
        return ("", string.Format(NoWords.zorLoginString(), answer, code));
    }

    private static Words? OwnOf(Response refusal) =>
        own.TryGetValue((refusal.GetType().Name, refusal.ResultCode), out var words) ? words : null;

    // Codes that have their words among the texts of the log-in.
    private static int LoginTextOf(int code) => code switch
    {
        ResultCode.Timeout => 2008,
        InternalError or PartnerError or >= InternalError1 => ServerFailed,
        InvalidParameter => 2010,
        ProcessedAlready or HeroRewardReceived => 2011,
        ProcessingAlready => 2012,
        ReachedLimit or MaxOver or RevivalCountLimit => 2013,
        IllegalCondition => 2014,
        NotReady => 2015,
        InsufficientUserLevel => 2016,
        InsufficientGameMoney => 2017,
        InsufficientDia => 2018,
        InsufficientHeroUpgrade => 2020,
        InsufficientChrome => 2021,
        NotFoundNeedDungeonRecord => 2025,
        PvPSeasonOff or GrandArenaSeasonOff => 2022,
        ShrineClosed => 2023,
        UserPartyFull => 2024,
        GuildNoUser => 2005,
        GuildConditions => 2003,
        CntMax => 2002,
        Class => 2001,
        InputData => 2006,
        ResultCode.GuildName or InvalidGuildName => 2004,
        PubMissionStart => 2007,
        _ => 0,
    };

    /// <param name="Text">None when nothing has failed.</param>
    /// <param name="Stays">In a dialog that the player closes, not in a note that fades.</param>
    private readonly record struct Words(int Text, bool Stays = false);
}
