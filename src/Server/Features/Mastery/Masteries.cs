namespace Server.Features;

[Saved("mastery")]
internal sealed class MasteryState
{
    /// <summary>The code of an entry whose group has nothing learned yet.</summary>
    private const int Closed = -1;

    public List<SelectMasterySkill> Learned { get; set; } = [];

    /// <summary>Presets hold only the groups with a choice.</summary>
    public List<SelectMasteryInfo> Presets { get; set; } = [.. Enumerable.Range(0, KnightageRules.MasteryPresets).Select(static _ => new SelectMasteryInfo())];

    public bool Knows(int group, int skill) => Learned.Exists(known => known.Group == group && known.SkillCode == skill);

    /// <summary>One for every group, since the client never adds any.</summary>
    public List<SelectMasterySkill> Entries(int preset) => [.. MasteryTable.table_.Values.Where(static row => row.Index >= 1).Select(row => new SelectMasterySkill
    {
        Group = row.Index,
        SkillCode = Presets[preset].SelectSkill?.Find(choice => choice.Group == row.Index)?.SkillCode ?? (Learned.Exists(known => known.Group == row.Index) ? 0 : Closed),
    })];
}

/// <summary>Skills that an account learns, and the presets that choose among them. Requests count presets from 1.</summary>
internal sealed class Masteries : Feature
{
    protected override void Open()
    {
        On<MasterySkillsReq>(Load);
        On<AddMasterySkillReq, AddMasterySkillResp>(Learn);
        On<SelectMasterySkillsReq, SelectMasterySkillsResp>(Choose);
        On<MasterySkillSlotNameReq, MasterySkillSlotNameResp>(static (p, r) =>
        {
            // Blanks are welcome between the words.
            Require(UserSuppliedNames.IsValidSlotName(r.Name.Replace(' ', '_')), ResultCode.InvalidParameter);
            PresetOf(p, r.Slot).Name = r.Name;
        });
    }

    private static MasterySkillsResp Load(Player player, MasterySkillsReq request)
    {
        var state = player.Own<MasteryState>();
        var presets = new SelectMasteryList();
        foreach (var (index, preset) in state.Presets.Index()) presets.SetPreset(index, new() { Name = preset.Name, SelectSkill = state.Entries(index) });
        return new() { Mastery = presets, SkillList = state.Learned };
    }

    private static void Learn(Player player, AddMasterySkillReq request)
    {
        var state = player.Own<MasteryState>();
        var group = MasteryTable.table_.FindData(request.Group) ?? throw Refuse(ResultCode.NotFoundKey);
        Require(request.SkillCode > 0 && new[] { group.Lane1_Skill, group.Lane2_Skill, group.Lane3_Skill }.Contains(request.SkillCode), ResultCode.InvalidParameter);
        Require(!state.Knows(request.Group, request.SkillCode), ResultCode.ProcessedAlready);
        var price = KnightageRules.MasteryPrice(group) ?? throw Refuse(ResultCode.NotFoundKey);
        player.Pay(price.ItemIndex, price.ItemCount, Reason.Mastery);
        state.Learned.Add(new() { Group = request.Group, SkillCode = request.SkillCode });
    }

    private static void Choose(Player player, SelectMasterySkillsReq request)
    {
        var state = player.Own<MasteryState>();
        var choices = (request.MasteryInfo?.SelectSkill ?? []).FindAll(static entry => entry?.SkillCode > 0);
        Require(choices.TrueForAll(choice => state.Knows(choice.Group, choice.SkillCode)), ResultCode.InvalidParameter);
        Require(choices.DistinctBy(static choice => choice.Group).Count() == choices.Count, ResultCode.InvalidParameter);
        PresetOf(player, request.SelectSlot).SelectSkill = choices;
    }

    private static SelectMasteryInfo PresetOf(Player player, int slot) =>
        player.Own<MasteryState>().Presets.ElementAtOrDefault(slot - 1) ?? throw Refuse(ResultCode.NotFoundKey);
}
