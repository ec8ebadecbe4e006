/*
 * Sends the requests that upgrade, evolve, rank up or combine a hero, applies the answers to
 * HeroLogic and shows what came of them. Upgrade, limit transcend, evolve and combine go through
 * ShowGrowth, which takes the closing step as an action; rank-up opens its result window directly.
 * Values needed for a comparison, such as battle power, are read before HeroLogic changes, because
 * they can't be had afterwards. The aliases Direction and Outcome keep two nested enums named
 * GrowthType apart from the plain GrowthType that HeroLogic takes.
 */
using System.Collections;
using Halvex;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using Direction = uCombineDirection.GrowthType;
using HeroLogic = Qel.Logics.Hero;
using ItemLogic = Qel.Logics.Item;
using Outcome = uHeroInfos_GrowthResult.GrowthType;

/// <summary>Growth that the player sees: a show first, then the result.</summary>
public static partial class ProtocolLobby
{
    /// <summary>
    /// HeroLogic is changed before the show starts, while callback travels inside the result info
    /// and isn't called here.
    /// </summary>
    public static IEnumerator HeroUpgrade(Coroutine task, long heroId, Action? callback) =>
        Ask<HeroUpgradeResp>(task, new HeroUpgradeReq { HeroId = heroId }, answer =>
        {
            HeroLogic.instance.OnUpgradeHero(answer.HeroId, answer.Upgrade, 0, GrowthType.BeyondLevel);
            ShowGrowth(Direction.Transcend, uCombineDirection.ContentsType.None, answer.HeroId, 0,
                () => ShowGrowthResult(new(answer.HeroId, Outcome.Transcend, callback)));
        }, missing: ForgetDetailEvent);

    /// <summary>May fail, which costs the material all the same.</summary>
    public static IEnumerator HeroLimitTranscend(Coroutine task, Qel.Logics.RequestLimitTranscendInfo requestInfo) =>
        Ask<HeroUpgradeResp>(
            task,
            new HeroUpgradeReq { HeroId = requestInfo.heroId, MaterialHeroId = requestInfo.materialHeroId },
            answer =>
            {
                // Must be read before OnUpgradeHero stores the new value. A hero at 5 that is
                // answered with 5 has failed, with 6 it has succeeded. A hero that isn't found
                // counts as a success, since null differs from a number.
                bool success = HeroLogic.instance.GetHero(answer.HeroId)?.Upgrade != answer.Upgrade;
                HeroLogic.instance.OnUpgradeHero(answer.HeroId, answer.Upgrade, answer.LimitBeyondBonus, GrowthType.LimitBeyondLevel);
                HeroLogic.instance.DeleteHero(requestInfo.materialHeroId);
                ShowGrowth(
                    Direction.LimitTranscend,
                    uCombineDirection.ContentsType.None,
                    answer.HeroId,
                    requestInfo.materialHeroId,
                    () =>
                        ShowGrowthResult(
                            new(answer.HeroId, Outcome.LimitTranscend, success, requestInfo.successCallback, requestInfo.failCallback)
                        ),
                    success
                );
            },
            missing: ForgetDetailEvent
        );

    /// <summary>
    /// resultCallback gets true once ShowGrowth has been called and doesn't wait for the end of the
    /// show; the result window and the popup with old and new power do.
    /// </summary>
    public static IEnumerator HeroEvolve(Coroutine task, long heroId, Action<bool>? resultCallback) =>
        Ask<HeroEvolveResp>(task, new HeroEvolveReq { HeroId = heroId }, answer =>
        {
            int power = PowerOf(answer.HeroId);
            HeroLogic.instance.OnEvolveHero(answer.NewHero);
            if (answer.SkinItem is { } skin) ItemLogic.instance.AddItem(skin);
            ShowGrowth(Direction.Evolution, uCombineDirection.ContentsType.None, answer.HeroId, 0, () =>
            {
                ShowGrowthResult(new(answer.HeroId, Outcome.Evolution, null));
                uHeroBattlePowerChangePopup.ShowChangePopup(power, PowerOf(answer.HeroId));
            });
            resultCallback?.Invoke(true);
        }, _ =>
        {
            ForgetDetailEvent();
            resultCallback?.Invoke(false);
        });

    public static IEnumerator HeroRankUp(Coroutine task, long heroId, List<long> materialHeroes, Action<HeroRankUpResp>? resultCallback) =>
        Ask<HeroRankUpResp>(task, new HeroRankUpReq { HeroId = heroId, Materials = materialHeroes }, answer =>
        {
            // This object is read again below, so the gains rely on the old numbers being copied
            // now and on OnRankUpHero changing this very object. A bonus of 10 that becomes 13 is
            // shown as a gain of 3.
            var hero = HeroLogic.instance.GetHero(heroId);
            int power = PowerOf(heroId),
                rank = hero?.Rank ?? 0,
                heroBonus = hero?.HeroEnchantBonus ?? 0,
                cubeBonus = hero?.CubeEnchantBonus ?? 0;
            // The materials are spent whether the rank-up succeeds or not.
            foreach (long material in materialHeroes) HeroLogic.instance.DeleteHero(material);
            if (answer.SkinItem is { } skin) ItemLogic.instance.AddItem(skin);
            // An answer that doesn't say otherwise is a success.
            bool success = !answer.HasSuccessed || answer.Successed;
            HeroLogic.instance.OnRankUpHero(heroId, success, answer.EnchantBonus, answer.CubeEnchantBonus);
            // Takes the rank from before the change. The power popup, shown only after a success,
            // and the caller's callback wait in the action handed over here.
            UIManager.OpenUI(eUIType.lobby_HeroRankUpResult, new Hero_UpgradeResultInfo(success, heroId, rank,
                (hero?.HeroEnchantBonus ?? 0) - heroBonus, (hero?.CubeEnchantBonus ?? 0) - cubeBonus, () =>
                {
                    if (success) uHeroBattlePowerChangePopup.ShowChangePopup(power, PowerOf(heroId));
                    resultCallback?.Invoke(answer);
                }));
        });

    /// <summary>Makes one hero of two. They are gone only after the show.</summary>
    public static IEnumerator RequestHeroCombine(Coroutine task, short combineType, long heroId1, long heroId2) =>
        Ask<HeroCombineResp>(task, new HeroCombineReq { CombineType = combineType, HeroId1 = heroId1, HeroId2 = heroId2 }, answer =>
        {
            // Worked out while both heroes are still in HeroLogic, and kept for
            // ResponseHeroCombine, which runs after the show.
            var cost = CombineCost((CombineType)combineType, HeroLogic.instance.GetHero(heroId1), HeroLogic.instance.GetHero(heroId2));
            HeroInfoNotify.OnUnregistMaterialAll();
            ShowGrowth(Direction.Combine, uCombineDirection.ContentsType.HeroCombine, heroId1, heroId2,
                () => HeroLogic.instance.ResponseHeroCombine(cost, heroId1, heroId2, answer));
        });

    /// <summary>
    /// Evolve comes from the first hero alone. Without a second hero the first one's tier is used
    /// twice, so tier 3 alone asks for the cost of 3 and 3; without a first hero the result is
    /// null.
    /// </summary>
    private static UnitGrowthTable? CombineCost(CombineType type, Qel.Objects.Hero? first, Qel.Objects.Hero? second) =>
        first is null ? null : GrowthRules.CombineCost(type, first.Evolve, first.Tier, (second ?? first).Tier);

    /// <summary>
    /// A hero that isn't found counts as 0.
    /// </summary>
    private static int PowerOf(long heroId) => (int)(HeroLogic.instance.GetHero(heroId)?.GetBattlePoint() ?? 0);

    /// <summary>Plays the show. Where it can't be seen, what comes after it happens at once.</summary>
    private static void ShowGrowth(
        Direction growth,
        uCombineDirection.ContentsType contents,
        long target,
        long material,
        Action finish,
        bool success = true
    )
    {
        var info = new CombineEvolutionDirectionInfo();
        info.SetInfo(growth, contents, target, material, success, finish);
        // finish has two ways to run: it travels in the info for the window, or is called here
        // when there is no window. Without the second way a combine, for one, would never reach
        // HeroLogic.
        UIManager.OpenUI<uCombineDirection>(eUIType.lobby_CombineDirection, info, window =>
        {
            if (window == null) finish();
        });
    }

    private static void ShowGrowthResult(Hero_GrowthResultInfo info) => UIManager.OpenUI(eUIType.lobby_HeroGrowthResult, info);
}
