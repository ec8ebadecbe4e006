/*
 * Messages of the pub: missions, party and rewards. Several share a mission record, which is
 * nullable and cleared on reset, so receivers must expect null.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class PubMissionListSet : Messenger<PubMissionListSet>;

public class PubNPCTalk : Messenger<PubNPCTalk>
{
    public PubMissionRecord? mission;

    protected override void OnReset() => mission = null;
}

public class PubPartyBattleTypeRefresh : Messenger<PubPartyBattleTypeRefresh>;

public class PubPartyRelease : Messenger<PubPartyRelease>
{
    public long heroId;
}

public class PubRewardShow : Messenger<PubRewardShow>
{
    public PubMissionRecord? mission;
    /// <summary>
    /// Null when the sender adds no further reward to the mission's own.
    /// </summary>
    public Reward? addReward;

    /// <summary>
    /// Clears both, so an earlier reward can't show up with a later mission.
    /// </summary>
    protected override void OnReset()
    {
        mission = null;
        addReward = null;
    }
}

public class PubShowRewardEvent : Messenger<PubShowRewardEvent>
{
    public int heroExp;
}

public class Pubrefresh : Messenger<Pubrefresh>;

public class ShowPubParty : Messenger<ShowPubParty>
{
    public PubMissionRecord? mission;

    protected override void OnReset() => mission = null;
}
