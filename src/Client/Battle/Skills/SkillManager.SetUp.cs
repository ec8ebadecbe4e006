/*
 * Fills the manager for one unit. InitSkillDatas empties it, then reads the skill sources in turn:
 * unit row, private gear, potential and dungeon. Each skill passes through AddSkillData, which
 * registers it, and mostly on through AddToSkillGroup, which sorts it into the list it is used
 * from. Change skills come after these sources because they are found by scanning the hits of what
 * is already registered. Mastery skills and bare levels are added by separate calls, which must
 * follow InitSkillDatas since it clears everything.
 */
using BattleSystem;
using BattleSystem.Conditions.Actor;
using DesignConfig;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

namespace SkillSystem;

/// <summary>Where a unit's skills come from: its row, its gear, its potential, the dungeon and its player's mastery.</summary>
public partial class SkillManager
{
    public void InitSkillDatas(ZORBattleObject? battleObject)
    {
        // Clearing comes before the null check, so passing null is a way to empty the manager.
        Clear();
        if (battleObject == null) return;
        BattleObject = battleObject;

        var hero = HeroOf(battleObject);
        // The hero's own unit number wins over the row the battle object carries. This must happen
        // before the columns are read, or the skills of the wrong row would be added.
        if (battleObject is BattleHero && hero != null && hero.HeroUnit != battleObject.UnitTable?.Index)
            battleObject.UnitTable = UnitTable.GetData(hero.HeroUnit);
        if (battleObject.UnitTable is { } row)
        {
            ReadOnlySpan<int> columns =
            [
                row.UltimateSkill,
                row.PasSkill01,
                row.PasSkill02,
                row.PasSkill03,
                row.PasSkill04,
                row.PasSkill05,
                row.ActSkill,
                row.ActSkill2,
                row.RankSkill,
            ];
            foreach (int skillIndex in columns) ParseSkill(skillIndex);
        }

        // Clear leaves this level as it was, so it goes back to 1 here before the gear is read; a
        // unit without private gear then reports 1.
        equipItemSkillLevel_ = 1;
        if (hero != null)
        {
            ParsePrivateEquipSkill(hero);
            ParsePotentialSkills(hero);
        }
        ParseDungeonSkills();
        // Needs every earlier source in place, because only registered skills are searched for
        // changes.
        ParseChangeSkills();
        ParseMultiProbabilitySkill();
        ParseConditionCheckSkills();

        var auto = GlobalPropertiesConfig.Config.autoBattleProperties;
        ultimateAutoTimer_.SetTimer(auto.AutoUltimateSkillDelay);
        activeAutoTimer_.SetTimer(auto.AutoActiveSkillDelay);
        active2AutoTimer_.SetTimer(auto.AutoActiveSkillDelay);
        globalCoolTimer_.SetTimer(BattleSkillConfig.Config.activeSkillGlobalCooltime_);
        // The idle time depends on the unit's type, so it is set per unit and not once for the
        // manager.
        attackIdleTimer_.SetTimer(IdleTimeOf(battleObject));
        UltimateSkillChainNumber = 0;
    }

    /// <summary>How long a unit pauses when it has nothing to use.</summary>
    public static float IdleTimeOf(ZORBattleObject unit) =>
        unit is BattleHero or BattlePVPHero ? GlobalVariable.IdleTime.hero_ : GlobalVariable.IdleTime.monster_;

    /// <summary>Adds a skill at the unit's level of it.</summary>
    public void ParseSkill(int skillIndex) =>
        AddToSkillGroup(AddSkillData(skillIndex, skillIndex > 0 ? Unit.GetSkillLevel(skillIndex) : 0, false));

    public void SetMasterySkills()
    {
        // Needs an actor, as the player is looked up by the actor's user and party. Mastery skills
        // enter at level 1 if the dungeon type allows them.
        if (!HasActor || Battle.instance.GetUser(Actor.Param.UserID, Actor.Param.PartyIndex) is not { } player) return;
        foreach (int skillIndex in player.GetMasteryList()) AddIfAllowedHere(skillIndex, 1);
    }

    /// <summary>Makes the level of a skill known that the unit never uses itself, but that acts on it.</summary>
    public void SetSkillData(int skillIndex, int level)
    {
        // A known skill is only ever raised: level 3 over level 5 changes nothing, level 6 over 5
        // initialises it again. A new one goes into the dictionary alone, so lookups by index find
        // it but no usable list holds it.
        if (GetSkillData(skillIndex) is not { } skill) skillDataDic_[skillIndex] = skill = new SkillData();
        else if (skill.SkillLevel >= level) return;
        skill.InitSkillData(SkillData.TableDataOf(skillIndex), level, false);
    }

    private static Qel.Objects.Hero? HeroOf(ZORBattleObject unit) => unit switch
    {
        BattleHero own => own.Hero,
        BattlePVPHero other => other.Hero,
        _ => null,
    };

    /// <summary>
    /// True only if the skill has a table row, which is why callers may use the row afterwards
    /// without a null check.
    /// </summary>
    private static bool IsAllowedHere(int skillIndex) =>
        SkillData.TableDataOf(skillIndex)?.SkillTable is { } row && ConditionUtil.CheckDungeonType(row, Dungeon.instance.BattleDungeonType);

    private void AddIfAllowedHere(int skillIndex, int level)
    {
        if (IsAllowedHere(skillIndex)) AddToSkillGroup(AddSkillData(skillIndex, level, true));
    }

    /// <summary>
    /// Returns null for an index already registered, so the first source to bring a skill decides
    /// its level. Indices of 0 or less still get an entry in the list but never enter the
    /// dictionary, so several empty columns do not collide with each other.
    /// </summary>
    private SkillData? AddSkillData(int skillIndex, int level, bool forceAdd)
    {
        if (skillDataDic_.ContainsKey(skillIndex))
        {
            QelDebug.LogError($"SkillData Dictionary is already has same skillIndex (SkillIndex: {skillIndex})");
            return null;
        }
        var skill = new SkillData();
        var data = SkillData.TableDataOf(skillIndex);
        // Skills from the unit row and change skills must be unlocked by evolution; gear,
        // potential, dungeon and mastery skills pass forceAdd and skip that test. Without table
        // data the flag is false either way.
        skill.InitSkillData(data, level, data != null && (forceAdd || SkillHelper.GetUnLockSkillOfEvolve(Unit, skillIndex)));
        skillDatas_.Add(skill);
        if (skillIndex > 0) skillDataDic_[skillIndex] = skill;
        return skill;
    }

    private void AddToSkillGroup(SkillData? skill)
    {
        // A null skill, as AddSkillData gives for a duplicate, matches no case and is dropped. A
        // skill of a group not named here stays findable by index but joins no list.
        switch (skill?.SkillGroup)
        {
            // There is one slot, so a later ultimate replaces an earlier one.
            case eSkillGroup.UltimateSkill: UltimateSkill = skill; break;
            case eSkillGroup.Aura: AuraSkills.Add(skill); break;
            case eSkillGroup.RoundStart: RoundStartSkills.Add(skill); break;
            case eSkillGroup.NormalAttack: NormalAttacks.Add(skill); break;
            case eSkillGroup.ActiveSkill: ActiveSkills.Add(skill); break;
            case eSkillGroup.Conditional
            or eSkillGroup.NormalSkill
            or eSkillGroup.AutoSkill
            or eSkillGroup.ImmediateSkill
            or eSkillGroup.ImmediateSkill_Raid:
                NormalSkills.Add(skill);
                // Triggered skills are in both lists, so code walking NormalSkills has to test
                // HasTrigger itself.
                if (skill.HasTrigger)
                    triggeredSkills_.Add(skill);
                break;
        }
    }

    private void ParsePrivateEquipSkill(Qel.Objects.Hero hero)
    {
        foreach (var gear in hero.Gears ?? [])
        {
            if (gear == null || ItemTable.table_.FindData(gear.Id) is not { eSubType: ItemSubType.Private } item) continue;
            // The gear's first random status serves as the skill level, so a value of 0 or less
            // means there is no skill to add.
            if (EquipItemTable.table_.FindData(item.TypeValue) is not { SkillIndex: > 0 } equipment || gear.RandomStatus1 <= 0) continue;
            // Set before the dungeon check, so the level is known even where the skill itself is
            // not allowed.
            equipItemSkillLevel_ = gear.RandomStatus1;
            AddIfAllowedHere(equipment.SkillIndex, equipItemSkillLevel_);
        }
    }

    private void ParsePotentialSkills(Qel.Objects.Hero hero)
    {
        foreach (var skill in hero.Skills?.Potentiality ?? [])
            if (skill is { Id: > 0 }) AddToSkillGroup(AddSkillData(skill.Id, skill.Level, true));
    }

    private void ParseDungeonSkills()
    {
        var actorType = BattleObject switch
        {
            BattleHero => BattleActor.ActorType.Hero,
            BattlePVPHero => BattleActor.ActorType.PVPHero,
            BattleMonster => BattleActor.ActorType.Monster,
            _ => BattleActor.ActorType.None,
        };
        foreach (int skillIndex in SkillHelper.ParseDungeonSkills(actorType) ?? []) AddIfAllowedHere(skillIndex, 1);
    }

    private void ParseChangeSkills()
    {
        // The list grows on the way: a change skill may bring change skills of its own.
        for (int i = 0; i < skillDatas_.Count; i++)
        {
            // The walk ends because a positive index is added once only: if A changes to B and B
            // back to A, the second step finds A registered, logs an error and adds nothing.
            foreach (var hit in skillDatas_[i].GetSkillHits())
                if (hit.eSkillType == Qel.Shared.SkillType.ChangeSkill) AddChangeSkill(hit.AddResultValue01, hit.AddResultValue02);
        }
    }

    private void AddChangeSkill(int rootIndex, int changeIndex)
    {
        int level = Unit.GetSkillLevel(rootIndex);
        if (AddSkillData(changeIndex, level, false) is not { } skill)
        {
            QelDebug.LogError(
                $"AddSkillData is failed. Check SkillHitTable's AddResultValue01/02. (ChageSkillIndex: {changeIndex}, Level: {level})"
            );
            return;
        }
        skill.RootSkillIndex = rootIndex;
        ChangeSkills.Add(skill);
    }
}
