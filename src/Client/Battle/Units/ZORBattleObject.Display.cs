using BattleSystem;
using Host;
using Qel;
using Qel.Shared;
using Team = BattleSystem.BattleActor.Team;

// The bar above a unit, and the numbers that fly from it. Where nothing is shown there is neither.
public partial class ZORBattleObject
{
    public uHPBar? HPBar { get; private set; }

    public virtual void CreateHpBar()
    {
        ReleaseHpBar();
        HPBar = uHPBar.Take();
        if (HPBar == null) return;
        HPBar.SceneObject.SetActive(false);
        HPBar.Init(this);
        if (BattleGame.Instance != null && BattleGame.Instance.IsBattleProcessAction) HPBar.ShowHP(true);
    }

    public void ReleaseHpBar()
    {
        if (HPBar != null)
        {
            HPBar.Release();
            PoolSystem.At().Push(HPBar);
        }
        HPBar = null;
    }

    public void SetHpBarHpImage()
    {
        if (HPBar == null) return;
        HPBar.SetHPImage();
        if (!BattleActor.IsTeam(Team.Monster)) HPBar.SetBossMark(false);
        else if (this is BattleMonster monster) HPBar.SetBossMark(monster.IsBoss);
    }

    public void UpdateHPBar()
    {
        if (HPBar == null || BattleActor == null) return;
        float hp = HP,
            shield = BattleStatus.GetSheildValue(),
            heal = BattleStatus.GetHealOverTimeValue(),
            dot = BattleStatus.GetDotDamageValue();
        float whole = MathF.Max(MathF.Max(MaxHP, hp + shield), 1);
        HPBar.SetHPProgressBar((hp - dot) / whole);
        HPBar.SetDotDamageProgressBar(dot >= 1 ? hp / whole : 0);
        HPBar.SetHealProgressBar(heal >= 1 ? (hp + heal) / whole : 0);
        HPBar.SetSheildProgressBar(shield >= 1 ? (hp + shield) / whole : 0);
        ShowKeptHp(HPBar, whole);
    }

    /// <summary>Whether the unit is seen to the left of its attacker.</summary>
    public bool CheckLeft(ZORBattleObject? attacker)
    {
        var camera = Camera.Main;
        return attacker != null
            && camera != null
            && camera.WorldToViewport(Transform.Position).X <= camera.WorldToViewport(attacker.Transform.Position).X;
    }

    /// <summary>The name of the way in which a number flies; empty when there is none to show.</summary>
    public string GetDamageShowType(eDamageResultType resultType, bool isCritical, bool isDot, bool isNormalAttack)
    {
        var names = DamagePlotter.instance;
        if (names == null || resultType > eDamageResultType.ReconnectSyncHeal) return "";
        bool ours = BattleActor.IsTeam(Team.Ally);
        string plain = ours ? names.apply_Damage_Def_ : names.apply_Damage_Atk_;
        return resultType switch
        {
            eDamageResultType.Heal or eDamageResultType.ReconnectSyncHeal => BattleActor.IsTeam(Team.My)
                ? names.apply_Heal_Me_
                : names.apply_Heal_Other_,
            eDamageResultType.Dodged or eDamageResultType.Invincible or eDamageResultType.Miss => plain,
            _ when isCritical => names.apply_Critical_Dmg_,
            _ when isDot => ours ? names.apply_Dot_Def_ : names.apply_Dot_Atk_,
            _ when isNormalAttack => plain,
            _ => ours ? names.apply_Skill_Def_ : names.apply_Skill_Atk_,
        };
    }

    public void ShowDamage(
        int damage,
        eDamageResultType resultType,
        bool isCritical,
        bool isLeft,
        string showType,
        ImageFont imageFont,
        bool isSkillDamage,
        ZORBattleObject? attacker = null
    )
    {
        if (showType.Length > 0 && !BattleActor.IsTeam(Team.AllyHero))
            uDamage.Damage(this, damage, resultType, isCritical, isLeft, showType, imageFont, isSkillDamage, attacker);
    }

    /// <returns>The share of the bar that is kept; none without such a condition.</returns>
    protected float? ShowKeptHp(uBaseHPBar bar, float whole)
    {
        bool keeps = Running<FSMachine.Condition>(SkillType.HpKeep) != null;
        bar.SetActiveHpKeepProgressBar(keeps);
        if (!keeps) return null;
        float share = Math.Min(HP, BattleStatus.GetHpKeepDamageValue()) / whole;
        bar.SetHpKeepProgressBar(share);
        return share;
    }

    private void ShowHit(
        eDamageResultType kind,
        eDamageResultType given,
        int damage,
        int absorbed,
        bool isCritical,
        bool isNormalAttack,
        ZORBattleObject attacker,
        ImageFont font,
        bool isTick
    )
    {
        string name = GetDamageShowType(kind, isCritical, false, isNormalAttack);
        if (name.Length == 0) return;
        bool isLeft = CheckLeft(attacker);
        if (!isTick) LeadingAct.Land(attacker);
        if (damage > 0 && !isTick) FightPicture.Strike(attacker, this, isCritical || !isNormalAttack);
        if (damage > 0 && !isTick && !isNormalAttack && this is BattleHero hero) hero.FeelSkill(attacker);
        switch (kind)
        {
            case eDamageResultType.Protected:
                ShowDamage(absorbed, kind, isCritical, isLeft, name, ImageFont.Protect, false, attacker);
                if (damage > 0) ShowDamage(damage, given, isCritical, isLeft, name, font, false, attacker);
                break;
            case eDamageResultType.Invincible: ShowDamage(damage, kind, isCritical, isLeft, name, ImageFont.Invincible, false); break;
            case eDamageResultType.Miss or eDamageResultType.Dodged:
                ShowDamage(damage, kind, isCritical, isLeft, name, font, false, attacker);
                break;
            case var _ when damage > 0: ShowDamage(damage, kind, isCritical, isLeft, name, font, !isNormalAttack, attacker); break;
        }
    }
}
