using BattleSystem;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using SkillInfo = Qel.Objects.SkillInfo;

namespace SkillSystem;

public enum ContentAuraType { Mastery, Formation, Maze, Guild }

/// <summary>What a unit gets as it enters the fight: its player's skills, the auras of its side, and the party's skills for the start of a
/// round.</summary>
public partial class AuraSkillSystem
{
    public partial class UserAura(long userID)
    {
        public long UserID { get; } = userID;
        public Dictionary<ContentAuraType, List<int>> AuraDic { get; } = [];

        /// <summary>The player's units in the fight, in the order in which they came.</summary>
        public List<BattleActor> Actors { get; } = [];

        public void AddAura(ContentAuraType type, List<int> skills) => AuraDic[type] = skills;
        public void Reset() => Actors.Clear();

        /// <summary>One who has died without leaving comes in again when he is revived.</summary>
        public void AddActor(BattleActor actor)
        {
            if (!Actors.Contains(actor)) Actors.Add(actor);
        }

        public void RemoveActor(BattleActor actor)
        {
            Actors.Remove(actor);
            RemoveAuraSkills(actor);
        }

        public void RemoveAuraSkills(BattleActor holder)
        {
            foreach (var aura in holder.Agent.SkillManager.AuraSkills)
                foreach (var actor in Actors)
                    if (actor != null && actor.Agent != null) actor.Agent.SkillManager.RemoveSkillBuff(aura.SkillIndex);
        }
    }

    private readonly Dictionary<long, UserAura> users = [];

    public static void EnterBattleActor(BattleActor actor)
    {
        if (BattleGame.Instance != null) BattleGame.Instance.SkillSystem.AuraSystem.RegistBattleActor(actor);
    }

    public static void LeaveBattleActor(BattleActor actor)
    {
        if (BattleGame.Instance != null) BattleGame.Instance.SkillSystem.AuraSystem.UnRegistBattleActor(actor);
    }

    public void Init()
    {
        Reset();
        foreach (var player in Battle.instance.Repository.Players) ListUpPlayerSkills(player.UserID);
    }

    public void Reset()
    {
        foreach (var user in users.Values) user.Reset();
    }

    public void Clear() => users.Clear();

    public UserAura GetUserAura(long userID) => users.TryGetValue(userID, out var user) ? user : users[userID] = new(userID);

    public List<int>? GetContentsSkillList(long userID, ContentAuraType type) => GetUserAura(userID).AuraDic.GetValueOrDefault(type);

    public void RegistBattleActor(BattleActor actor)
    {
        var user = GetUserAura(actor.Param.UserID);
        user.Actors.RemoveAll(static gone => gone == null || gone.Agent == null);
        user.AddActor(actor);
        ApplyPlayerSkills(user, actor);
        ApplyAuraSkills(user);
        ApplyRoundStartSkill(user, actor);
    }

    public void UnRegistBattleActor(BattleActor actor) => GetUserAura(actor.Param.UserID).RemoveActor(actor);

    private void ListUpPlayerSkills(long userID)
    {
        var user = GetUserAura(userID);
        if (userID != Qel.Logics.User.MyId || Dungeon.instance.BattleDungeonType != DungeonType.Maze) return;
        Qel.Logics.Maze.instance.ListUpMazeSkills();
        user.AddAura(ContentAuraType.Maze, Qel.Logics.Maze.instance.GetBattleSkillIndices());
    }

    private static void ApplyPlayerSkills(UserAura user, BattleActor actor)
    {
        var (skills, line, party) = (actor.Agent.SkillManager, actor.Agent.FormationType, actor.Param.PartyIndex);
        foreach (var content in user.AuraDic.Values)
            foreach (int skillIndex in content) skills.ApplySkillBuff(skillIndex);

        var battle = Battle.instance;
        if (line is BattleArrayLine.Front or BattleArrayLine.Middle or BattleArrayLine.Back)
            Grant(battle.GetFormationSkill(user.UserID, party, line));
        foreach (var passive in battle.GetLinePassiveSkillList(user.UserID, party, line) ?? [])
        {
            if (passive == null || SkillData.TableDataOf(passive.skillIndex) == null) continue;
            skills.SetSkillData(passive.skillIndex, passive.skillLevel);
            skills.ApplyLinePassiveSkillBuff(passive.skillIndex, passive.skillHitIndex);
        }
        foreach (var skill in battle.GetLearningBookSkillList(user.UserID, party) ?? []) Grant(skill);
        foreach (var skill in battle.GetGuildSkillList(user.UserID, party) ?? []) Grant(skill);

        void Grant(SkillInfo? skill)
        {
            if (skill == null || SkillHelper.GetSkillHitTable(SkillData.TableDataOf(skill.skillIndex)?.SkillTable.SkillHit01 ?? 0) == null)
                return;
            skills.SetSkillData(skill.skillIndex, skill.skillLevel);
            skills.ApplySkillBuff(skill.skillIndex);
        }
    }

    private static void ApplyAuraSkills(UserAura user)
    {
        foreach (var holder in user.Actors)
            foreach (var aura in holder.Agent.SkillManager.AuraSkills) Spread(holder, aura);
    }

    /// <summary>The last of a party to enter sets the skills of all off.</summary>
    private static void ApplyRoundStartSkill(UserAura user, BattleActor entering)
    {
        if (Battle.instance.GetUser(user.UserID, entering.Param.PartyIndex) == null) return;
        var entered = user.Actors.FindAll(IsStandingMember);
        if (entered.Count != BattleGame.Instance!.BattleActorAgent.Actors.Values.Count(IsStandingMember)) return;
        foreach (var member in entered)
        {
            foreach (var skill in member.Agent.SkillManager.RoundStartSkills)
            {
                skill.SetReady();
                skill.ClearReservedTargets();
                Spread(member, skill);
            }
        }

        // The fallen never enter, so nobody waits for them.
        bool IsStandingMember(BattleActor actor) =>
            actor != null
            && actor.Param.UserID == user.UserID
            && actor.Param.PartyIndex == entering.Param.PartyIndex
            && !actor.Agent.IsDead;
    }

    /// <summary>Each target lays the skill on itself, if its holder has learnt it.</summary>
    private static void Spread(BattleActor holder, SkillData skill)
    {
        if (!skill.Enabled) return;
        foreach (var target in holder.Agent.SkillManager.GetTargets(skill, 0) ?? []) target.SkillManager.ApplySkillBuff(skill.SkillIndex);
    }
}
