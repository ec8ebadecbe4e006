/// <summary>What units call out as they fight. Most calls are left to chance, and none talks over the unit's last one.</summary>
public static class UnitVoices
{
    private static bool IsHeard => QelSkillSound.instance != null;

    public static void Attack(ZORBattleObject unit)
    {
        if (IsHeard && !QelSkillSound.IsPlayingHeroSkillVoice(unit.HeroId)) Say(unit, QelSkillSound.CheckAttackRate(), remember: false);
    }

    /// <summary>Of the passive skills only the one that comes with rank has a voice.</summary>
    public static void Passive(ZORBattleObject unit, int skillIndex)
    {
        if (IsHeard && skillIndex == unit.UnitTable?.RankSkill && !QelSkillSound.IsPlayingHeroSkillVoice(unit.HeroId))
            Say(unit, QelSkillSound.CheckPassiveRate());
    }

    public static void Active(ZORBattleObject unit, int skillIndex)
    {
        if (IsHeard)
            Say(unit, skillIndex == unit.UnitTable?.ActSkill ? QelSkillSound.CheckActive1Rate() : QelSkillSound.CheckActive2Rate());
    }

    // Not by the battle's dice: a fight goes the same way with and without sound.
    public static void CutIn(ZORBattleObject unit)
    {
        if (IsHeard) Say(unit, Utill.RandomBool() ? eSkillSound.cut1_voice : eSkillSound.cut2_voice);
    }

    public static void Death(ZORBattleObject unit)
    {
        if (!IsHeard) return;
        bool isBoss = unit is BattleMonster { IsBoss: true } && unit.IsTeam(BattleSystem.BattleActor.Team.Monster);
        if (QelSkillSound.CheckDeadRate() != eSkillSound.None || isBoss) Say(unit, eSkillSound.death_voice);
    }

    private static void Say(ZORBattleObject unit, eSkillSound voice, bool remember = true)
    {
        if (voice == eSkillSound.None || unit.SkinTable is not { } skin) return;
        var playing = QelSkillSound.PlaySkillVoice(skin.ChaVoice, voice, unit.Transform.Position);
        if (remember) QelSkillSound.PlayedHeroSkillVoice(unit.HeroId, playing);
    }
}
