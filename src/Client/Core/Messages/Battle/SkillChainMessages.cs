/*
 * Tells listeners about a hero's skill chain: the chance to continue it, and the state of its
 * count. Neither class has a static sender, so callers set the public fields before a broadcast;
 * OnReset clears every field of both.
 */
using QelMessenger;

namespace QelNotify.Battle;

/// <summary>A skill of this hero would go on with the chain.</summary>
public class SkillChainChance : Messenger<SkillChainChance>
{
    public long userId;
    public bool isForceDeActive;
    public int skillIndex;

    protected override void OnReset()
    {
        userId = 0;
        isForceDeActive = false;
        skillIndex = 0;
    }
}

public class SkillChainUI : Messenger<SkillChainUI>
{
    public long userId;
    public bool isOn;
    public int count;
    public bool isMax;
    public int skillHitIndex;

    protected override void OnReset()
    {
        userId = 0;
        isOn = false;
        count = 0;
        isMax = false;
        skillHitIndex = 0;
    }
}
