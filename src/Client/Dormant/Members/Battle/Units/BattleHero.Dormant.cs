/*
 * Shows the mana effect at the hero and keeps the hero's ring states as bits.
 */
using System.Numerics;

public partial class BattleHero
{
    private const float ManaEffectTime = 2;

    public void UpdateSkillPoint_ManaMonsterEffect()
    {
        if (GlintManager.instance == null) return;
        var effect = GlintManager.instance.SpawnEffectToPosition(
            GlintManager.eEffectTag.ManaGain,
            Transform.Position,
            ManaEffectTime,
            2 * EffectScale,
            Vector3.UnitY,
            null
        );
        // The effect was spawned at a bare position, so its link to this hero is set here;
        // spawning may give null.
        if (effect != null) effect.battleObject_ = this;
    }

    /// <summary>
    /// Bits add up and can be cleared singly: 101 with 010 added is 111, and removing 001 leaves
    /// 110.
    /// </summary>
    public void AddGridRingStatus(eGridRingStatus bits) => gridRingStatus_ |= bits;
    public void RemoveGridRingStatus(eGridRingStatus bits) => gridRingStatus_ &= ~bits;
}
