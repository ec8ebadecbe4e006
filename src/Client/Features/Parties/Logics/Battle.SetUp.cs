using Qel.Objects;
using Qel.Shared;
using LineSkills = System.Collections.Generic.Dictionary<Qel.Shared.BattleArrayLine, Qel.Objects.SkillInfo>;

namespace Qel.Logics;

/// <remarks>The player joins a battle with what the client knows of him, everybody else with what the server has sent.</remarks>
public partial class Battle
{
    public void AddMyInfo() => AddMe(Party.instance.GetParty(Dungeon.instance.BattleDungeonType), Mastery.instance.GetBattleSkillList());

    public void AddMyGrandArenaInfo(int roundIndex) => AddMe(DungeonType.GrandArena, roundIndex);

    public void AddMyWorldRaidInfo()
    {
        for (int slot = 0; slot < GroupParty.DeckCount; slot++) AddMyWorldRaidInfo(slot);
    }

    public void AddMyWorldRaidInfo(int slotIndex)
    {
        var me = User.instance.Profile;
        AddMe(DungeonType.WorldRaid, slotIndex).UserProfile = new()
        {
            Id = me.Id,
            Image = me.Image,
            Level = me.Level,
            Nickname = me.Nickname,
            BattlePoint = me.BattlePoint,
        };
    }

    private BattlePlayer AddMe(DungeonType content, int slotIndex)
    {
        var party = Party.instance.GetParty(content, slotIndex);
        return AddMe(party, party is null ? null : Mastery.instance.GetBattleSkillList(party.MasteryPreset));
    }

    private BattlePlayer AddMe(Objects.Party? party, List<SelectMasterySkill>? masteries)
    {
        var lines = BattleArray.instance;
        var slots = (party?.HeroPartyList() ?? Objects.Party.EmptyParty).ConvertAll(Hero.instance.GetHero);
        var me = Add(new(User.instance.Profile, slots), masteries, PartyRules.Lines.ToDictionary(static line => line, line =>
        {
            int skill = lines.GetApplySkillIndex(line);
            return new SkillInfo { skillIndex = skill, skillLevel = lines.GetBattleArraySkillLevel(skill) };
        }));
        me.SetLearningBookSkills(Hero.instance.GetCatalogMonsterList());
        me.SetGuildSkills(Guild.instance.Skills);
        return me;
    }

    // With these three, the skills of catalog and guild are the caller's to add.
    public BattlePlayer AddPlayer(
        int stageIndex,
        PlayerProfile userPartyPlayer,
        List<SelectMasterySkill>? masterySkillList,
        LineSkills battleArraySkill
    ) => Add(new(stageIndex, userPartyPlayer), masterySkillList, battleArraySkill);

    public BattlePlayer AddPlayer(
        int stageIndex,
        PvPPlayer pvpPlayer,
        List<SelectMasterySkill>? masterySkillList,
        LineSkills battleArraySkill
    ) => Add(new(stageIndex, pvpPlayer), masterySkillList, battleArraySkill);

    public BattlePlayer? AddPlayer(
        int stageIndex,
        ArenaPlayer? arenaPlayer,
        int roundIndex,
        List<SelectMasterySkill>? masterySkillList,
        LineSkills battleArraySkill
    )
    {
        if (arenaPlayer is not null) return Add(new(stageIndex, arenaPlayer, roundIndex), masterySkillList, battleArraySkill);
        QelDebug.LogError("In BattlePlayer creator, player is null.");
        return null;
    }

    /// <summary>A member of the room who comes back keeps his entry.</summary>
    public BattlePlayer AddPlayer(MultiplayMember member)
    {
        QelDebug.Log($"[[Battle]] <color=orange> Add Player : {member.UserId}</color>");
        if (GetPlayerInfo(member.UserId) is not { } player) Players.Add(player = new(0, member.PlayerProfile ?? new()));
        player.SetRoomState(member.MultiplayState, member.ConnectState, member.AppState);
        SetSkills(player, member.AccountBuff);
        return player;
    }

    private BattlePlayer Add(BattlePlayer player, List<SelectMasterySkill>? masteries, LineSkills lineSkills)
    {
        player.SetSkills(masteries, lineSkills);
        Players.Add(player);
        return player;
    }

    public SkillInfo? GetSkillInfo(BattleArrayLine line, MasterySkillAndBattleArray record)
    {
        return line switch
        {
            BattleArrayLine.Front => At(record.Forward, record.ForwardLv),
            BattleArrayLine.Middle => At(record.Middle, record.MiddleLv),
            BattleArrayLine.Back => At(record.Backward, record.BackwardLv),
            _ => null,
        };

        static SkillInfo At(int position, int level) =>
            new() { skillIndex = BattleArray.instance.GetApplySkillIndexOfSkillPos(position), skillLevel = level };
    }

    public LineSkills LineSkillsOf(MasterySkillAndBattleArray record) =>
        PartyRules.Lines.ToDictionary(static line => line, line => GetSkillInfo(line, record)!);

    /// <summary>Gives a player everything that the server's record says he brings.</summary>
    public void SetSkills(BattlePlayer player, MasterySkillAndBattleArray? record)
    {
        record ??= new();
        player.SetSkills(record.SelMasteries, LineSkillsOf(record));
        player.SetLearningBookSkills(record.CatalogSkillList);
        player.SetGuildSkills(record.GuildSkillList);
    }
}
