using System.Collections;
using DesignConfig;
using Host;
using Qel.Helpers;
using QelNotify.Battle;

namespace SkillSystem;

/// <summary>Counts the ultimates that one player fires closely after one another.</summary>
public class SkillChainSystem
{
    private int chainCount;
    private long userId;
    private int partyIndex;
    private StepTask? timer;

    public bool IsPlaying { get; private set; }
    public bool IsMaxChain => chainCount >= Rules.maxChainCount_;

    private static GlobalPropertiesConfig.BattleChainProperties Rules => GlobalPropertiesConfig.Config.battleChainProperties;

    public void Init(long userId, int partyNum) => (this.userId, partyIndex) = (userId, partyNum);

    public int GetChainNumber() => chainCount;

    public void Reset() => (IsPlaying, chainCount) = (false, 0);

    public void Clear()
    {
        timer?.Stop();
        timer = null;
    }

    /// <summary>An ultimate beyond the longest chain neither prolongs the chain nor ends it.</summary>
    public void PlayChain(int skillIndex)
    {
        IsPlaying = true;
        if (++chainCount > Rules.maxChainCount_) return;
        Clear();
        if (Qel.CoroutineSystem.instance != null) timer = Qel.CoroutineSystem.instance.StartTask(WaitForNext());

        if (partyIndex != 0 || SkillHelper.GetSkillHitTable(SkillTable.table_.FindData(skillIndex)?.SkillHit01 ?? 0) is not { } firstHit)
            return;
        var shown = SkillChainUI.TempInstance;
        shown.isOn = true;
        shown.userId = userId;
        shown.count = chainCount;
        shown.isMax = IsMaxChain;
        shown.skillHitIndex = firstHit.Index;
        shown.BroadCast();
        SendChance(IsMaxChain, skillIndex);
    }

    public void ResetChain()
    {
        SkillChainUI.TempInstance.userId = userId;
        SkillChainUI.TempInstance.BroadCast();
        SendChance(true, 0);
        Reset();
    }

    private void SendChance(bool isOver, int skillIndex)
    {
        var chance = SkillChainChance.TempInstance;
        (chance.userId, chance.isForceDeActive, chance.skillIndex) = (userId, isOver, skillIndex);
        chance.BroadCast();
    }

    private IEnumerator WaitForNext()
    {
        yield return new WaitForSecondsQelTime(Rules.skillChainInputTime_);
        timer = null;
        ResetChain();
    }
}
