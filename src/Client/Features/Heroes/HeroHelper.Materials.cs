/*
 * Finds why a hero may not be spent, and puts questions to the player before one is used as
 * material. CheckUnusable gives a single reason, for which TextsOf holds the texts.
 * CheckUseMaterialHero goes through materialQuestions in order and stops at the first that opens a
 * dialog. A yes there calls it again from the following step, until no question is left and the
 * callback runs.
 */
using Qel.Logics;
using Hero = Qel.Objects.Hero;
using HeroLogic = Qel.Logics.Hero;

namespace Qel.Helpers;

/// <summary>Why a hero may not be spent.</summary>
public enum eUnusableType
{
    Usable, Leader, Locked, PartyMemberNormal, PartyMemberGrandArena, PartyMemberWorldRaid, PartyMemberGuildWar, PubMission,
}

// Who may be spent as material, and what the player is asked before.
public static partial class HeroHelper
{
    private const int MaterialNoticeTitle = 1300071, UnlockQuestion = 1300078, TranscendedQuestion = 1300079, AwakenedQuestion = 1300080;
    private const int EquippedQuestion = 1300077, RankedQuestion = 1300076;

    /// <summary>
    /// The order is tied to the step each check passes on: its own index plus one, from 1 for
    /// CheckHeroLock to 5 for CheckUpgradeHero. Whoever moves or inserts an entry must change those
    /// numbers too, or questions are skipped or repeated.
    /// </summary>
    private static readonly Func<long, Action?, bool>[] materialQuestions =
    [
        CheckHeroLock,
        CheckTranscendHero,
        CheckAwakeHero,
        CheckHeroEquiped,
        CheckUpgradeHero,
    ];

    public static bool IsMaterialHero(Hero? hero) => hero?.IsGrowthMaterialHero() == true;
    public static bool IsUnusable(long heroId) => CheckUnusable(heroId) != eUnusableType.Usable;

    /// <summary>
    /// The first match wins, so a leader who also stands in a party is reported as Leader. Locked
    /// comes last and shows only when no other reason holds.
    /// </summary>
    public static eUnusableType CheckUnusable(long heroId) =>
        heroId == Logics.User.instance.LeaderHeroId ? eUnusableType.Leader
        : Logics.Party.instance.IsExistInHeroNormalParty(heroId) ? eUnusableType.PartyMemberNormal
        : Arena.instance.MyArenaTeam.IsExistSameHero(heroId) ? eUnusableType.PartyMemberGrandArena
        : WorldRaid.instance.MyWorldRaidTeam.IsExistSameHero(heroId) ? eUnusableType.PartyMemberWorldRaid
        : GuildWar.IsExistGuildWarParty(heroId) ? eUnusableType.PartyMemberGuildWar
        : Logics.PubMission.instance.IsJoinedHero(heroId) ? eUnusableType.PubMission
        : Owned(heroId)?.Lock == true ? eUnusableType.Locked
        : eUnusableType.Usable;

    public static void ShowUnusableNotiPopup(eUnusableType type)
    {
        if (type != eUnusableType.Usable) Dialog.Note(TextsOf(type).Toast);
    }

    public static string? GetUnusableText(eUnusableType type) =>
        type == eUnusableType.Usable ? null : TextsOf(type).Label.zorSystemString();

    /// <summary>
    /// The four kinds of party share the label 3799 but have toasts of their own. Both callers keep
    /// Usable out, which would otherwise get the texts of the default arm.
    /// </summary>
    private static (int Toast, int Label) TextsOf(eUnusableType type) => type switch
    {
        eUnusableType.Leader => (3757, 3801),
        eUnusableType.Locked => (3759, 3802),
        eUnusableType.PartyMemberNormal => (Texts.InParty, 3799),
        eUnusableType.PartyMemberGrandArena => (Texts.FightsInArena, 3799),
        eUnusableType.PartyMemberWorldRaid => (Texts.FightsInWorldRaid, 3799),
        eUnusableType.PartyMemberGuildWar => (Texts.FightsInGuildWar, 3799),
        eUnusableType.PubMission => (Texts.OnErrand, 3803),
        _ => (1089, 1089),
    };

    /// <summary>Asks what is to be asked from a step on; the callback runs once every answer was yes.</summary>
    public static void CheckUseMaterialHero(long heroId, Action? callback, byte step = 0)
    {
        // Any stops at the first check that returns true, so one call opens at most one dialog.
        // For a hero who is only locked and ranked, step 0 asks about the lock, step 1 runs on to
        // the rank question, and step 5 finds nothing left and invokes the callback.
        if (!materialQuestions.Skip(step).Any(ask => ask(heroId, callback))) callback?.Invoke();
    }

    /// <summary>
    /// False means there was nothing to ask, also when the hero isn't found, and the next check
    /// gets its turn. After a yes the questions go on only if Unlock succeeds.
    /// </summary>
    public static bool CheckHeroLock(long heroId, Action? callback) =>
        Owned(heroId)?.Lock == true
        && AskAboutMaterial(UnlockQuestion, () => Unlock(heroId, () => CheckUseMaterialHero(heroId, callback, 1)));

    public static bool CheckTranscendHero(long heroId, Action? callback) => Owned(heroId)?.Upgrade > 0
        && AskAboutMaterial(TranscendedQuestion, () => CheckUseMaterialHero(heroId, callback, 2));

    /// <summary>
    /// A rank-up material hero is passed over here, even when he is awake.
    /// </summary>
    public static bool CheckAwakeHero(long heroId, Action? callback) =>
        Owned(heroId) is { } hero
        && !hero.IsRankUpMaterialHero()
        && hero.IsAwakeHero()
        && AskAboutMaterial(AwakenedQuestion, () => CheckUseMaterialHero(heroId, callback, 3));

    public static bool CheckHeroEquiped(long heroId, Action? callback) => HeroLogic.instance.GetHeroEquiped(heroId)
        && AskAboutMaterial(EquippedQuestion, () => CheckUseMaterialHero(heroId, callback, 4));

    public static bool CheckUpgradeHero(long heroId, Action? callback) => Owned(heroId)?.Rank > 0
        && AskAboutMaterial(RankedQuestion, () => CheckUseMaterialHero(heroId, callback, 5));

    /// <summary>Goes on only once the lock is gone.</summary>
    public static void Unlock(long heroId, Action unlocked)
    {
        // A hero already unlocked needs no request. Otherwise the lock is read again after the
        // reply, and if it still holds or the hero is gone, unlocked isn't called.
        if (Owned(heroId)?.Lock == false) unlocked();
        else HeroLogic.instance.RequestLockHero(heroId, false, () => { if (Owned(heroId)?.Lock == false) unlocked(); });
    }

    public static void CheckUnsealHero(long heroId, Action? callback)
    {
        // The callback hangs on the yes alone: for a hero who isn't sealed or isn't found, neither
        // question nor callback follows.
        if (Owned(heroId)?.Seal == true) AskAboutMaterial(Texts.UnsealQuestion, callback, Texts.BreakSeal);
    }

    /// <summary>
    /// Returns true whatever the player answers, so that a check can end its conditions with this
    /// call and report that it asked. Only a yes leads on.
    /// </summary>
    public static bool AskAboutMaterial(int question, Action? yes, int title = MaterialNoticeTitle)
    {
        Dialog.Ask(question, () => yes?.Invoke(), title: title);
        return true;
    }

    private static Hero? Owned(long heroId) => HeroLogic.instance.GetHero(heroId);
}
