/*
 * Sends the lock, awakening, disassembly, unsealing, experience, skill and potentiality requests
 * of a hero. Each method builds a request and gives Ask the steps for the ends it cares about:
 * accepted, refused or no answer. Accepted answers go to HeroLogic, except for disassembly, which
 * leaves the answer to its caller. ForgetDetailEvent is the clean-up shared with the growth
 * requests; it switches off hero_detail_info_event when a request comes to nothing.
 */
using System.Collections;
using Halvex;
using Qel;
using Qel.Events.Hero;
using Qel.Helpers;
using Qel.Objects;
using Qel.Shared;
using HeroLogic = Qel.Logics.Hero;

/// <summary>What the player does with a hero at once; what grows it with a show stands in the next file.</summary>
public static partial class ProtocolLobby
{
    private const double DisassembleTime = 30;

    /// <summary>
    /// Stores the isLock that was asked for; only the hero's id is taken from the answer.
    /// </summary>
    public static IEnumerator HeroLock(Coroutine task, long heroId, bool isLock, Action? callback) =>
        Ask<HeroLockResp>(
            task,
            new HeroLockReq { HeroId = heroId, Lock = isLock },
            answer => HeroLogic.instance.OnLockHero(answer.HeroId, isLock),
            after: callback,
            missing: ForgetDetailEvent
        );

    public static IEnumerator HeroAwake(Coroutine task, Qel.Logics.RequestHeroAwakeInfo requestInfo)
    {
        var request = new HeroAwakeReq { HeroId = requestInfo.heroId };
        // Without a twin the field stays unset and the request names no material.
        if (requestInfo.twinId > 0) request.MaterialHeroId = requestInfo.twinId;
        return Ask<HeroAwakeResp>(task, request, answer =>
        {
            // Read before ResponseHeroAwake can change the hero, because the tier picks the growth
            // table entry for this step. A hero that isn't found counts as tier 0.
            int tier = HeroLogic.instance.GetHero(requestInfo.heroId)?.Tier ?? 0;
            HeroLogic.instance.ResponseHeroAwake(
                answer,
                Qel.Helpers.HeroHelper.GetUnitGrowthTable(GrowthType.HeroAwake, tier),
                requestInfo
            );
        });
    }

    /// <summary>
    /// callback gets the answer, accepted or refused, or null when none came. The caller must check
    /// for null first and then look into the answer; nothing is taken out of HeroLogic here.
    /// </summary>
    public static IEnumerator HeroDisassemble(Coroutine task, List<long> heroes, Action<HeroDisassemblyResp?> callback) =>
        Ask<HeroDisassemblyResp>(task, new HeroDisassemblyReq { HeroIdList = heroes }, callback, callback,
            missing: () => callback(null), block: Block.Quiet, seconds: DisassembleTime);

    public static IEnumerator RequestHeroUnSeal(Coroutine task, long heroId, Action? callback) =>
        Ask<HeroUnSealingResp>(task, new HeroUnSealingReq { HeroId = heroId }, answer =>
        {
            HeroLogic.instance.ResponseHeroUnSeal(answer.HeroId);
            callback?.Invoke();
        });

    /// <summary>
    /// A refusal reaches callBack too, but without a change to HeroLogic, so the caller has to tell
    /// the two apart by the answer.
    /// </summary>
    public static IEnumerator HeroExpUp(Coroutine task, long heroId, List<long> materialHeroes, Action<HeroExpResp>? callBack) =>
        Ask<HeroExpResp>(task, new HeroExpReq { HeroId = heroId, Materials = materialHeroes }, answer =>
        {
            HeroLogic.instance.ResponseHeroExpUp(answer);
            callBack?.Invoke(answer);
        }, callBack);

    public static IEnumerator OnHeroSkillUpReq(Coroutine task, SkillLevelUpData data, Action? Callback) =>
        Ask<HeroSkillUpResp>(task, SkillUpOf(data), answer =>
        {
            // The skills and their cost are applied before the caller and the event hear of it, so
            // that both find the new state. A missing list counts as empty.
            foreach (var skill in answer.Skills ?? []) HeroLogic.instance.OnSkillUpgrade(answer.HeroId, skill);
            HeroLogic.instance.OnSkillUpUpdateCost(answer);
            Callback?.Invoke();
            HeroEvent.OnSkillUpHero(answer.HeroId, data.SkillIndex);
        }, static _ => ForgetDetailEvent(), block: Block.Quiet);

    public static IEnumerator RequestHeroPotentialityChange(Coroutine task, SkillLevelUpData skillData, bool isChange) =>
        Ask<HeroPotentialityChangeResp>(task,
            new HeroPotentialityChangeReq
            {
                HeroId = skillData.HeroId,
                SlotId = (sbyte)skillData.slotIndex,
                SkillId = skillData.SkillIndex,
            },
            answer => HeroLogic.instance.ResponseHeroPotentialityChange(answer, isChange));

    /// <summary>
    /// Sends the same message as an ordinary skill-up, but another HeroLogic method takes the
    /// answer and also learns isGetSkill.
    /// </summary>
    public static IEnumerator RequestHeroPotentialitySkillUp(Coroutine task, SkillLevelUpData skillData, bool isGetSkill) =>
        Ask<HeroSkillUpResp>(task, SkillUpOf(skillData), answer => HeroLogic.instance.ResponseHeroPotentialitySkillUp(answer, isGetSkill));

    /// <summary>
    /// The handler is bound to the HeroLogic instance that exists when the request is made, not to
    /// the one at the time of the answer.
    /// </summary>
    public static IEnumerator RequestHeroPotentialityReset(Coroutine task, long heroId, int skillId) =>
        Ask<HeroPotentialityResetResp>(task, new HeroPotentialityResetReq { HeroId = heroId, SkillId = skillId },
            HeroLogic.instance.ResponseHeroPotentialityReset);

    private static HeroSkillUpReq SkillUpOf(SkillLevelUpData data) =>
        new()
        {
            HeroId = data.HeroId,
            SkillId = data.SkillIndex,
            SkillLevel = data.Level,
        };

    private static void ForgetDetailEvent() => Flag.Off(eFlag.hero_detail_info_event);
}
