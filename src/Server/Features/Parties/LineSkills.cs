/*
 * Keeps the applied positions and skill levels of the formation's lines, and answers the requests
 * to read, choose and upgrade them. The handlers fetch the same LineSkillState through player.Own,
 * and Presets reads it there for a party's power and battle set-up. Choosing costs nothing and
 * replaces the three positions together, while an upgrade raises one level against payment.
 */
namespace Server.Features;

[Saved("line skills")]
internal sealed class LineSkillState
{
    /// <summary>By position, three for each line.</summary>
    public List<int> Levels { get; set; } = [.. Enumerable.Repeat(1, PartyRules.Slots)];

    // The positions that are applied.
    public byte Forward { get; set; }
    public byte Middle { get; set; } = PartyRules.SlotsInLine;
    public byte Backward { get; set; } = 2 * PartyRules.SlotsInLine;

    /// <summary>
    /// PowerOf takes the position from here and reads Levels at that index. Whatever isn't front or
    /// middle counts as the back.
    /// </summary>
    public byte AppliedTo(BattleArrayLine line) => line switch
    {
        BattleArrayLine.Front => Forward,
        BattleArrayLine.Middle => Middle,
        _ => Backward,
    };
}

/// <summary>The skills of the formation's lines: which are applied, and their levels.</summary>
internal sealed class LineSkills : Feature
{
    protected override void Open()
    {
        On<BattleArrayInfoReq>(static (p, _) =>
        {
            var lines = p.Own<LineSkillState>();
            return new BattleArrayInfoResp { Levels = lines.Levels, Forward = lines.Forward, Middle = lines.Middle, Backward = lines.Backward };
        });
        On<BattleArrayChooseReq>(Choose);
        On<BattleArrayUpgradeReq>(Upgrade);
    }

    private static BattleArrayChooseResp Choose(Player player, BattleArrayChooseReq request)
    {
        int[] chosen = [request.Forward, request.Middle, request.Backward];
        // The three choices must lie on the lines in the order front, middle, back. With three
        // positions to a line, 1, 4, 8 passes and 4, 1, 8 is refused. The range test comes first,
        // so LineOf isn't asked about a position past the formation.
        Require(chosen.Max() < PartyRules.Slots && chosen.Select(PartyRules.LineOf).SequenceEqual(PartyRules.Lines), ResultCode.InvalidParameter);
        var lines = player.Own<LineSkillState>();
        (lines.Forward, lines.Middle, lines.Backward) = (request.Forward, request.Middle, request.Backward);
        return new() { Forward = lines.Forward, Middle = lines.Middle, Backward = lines.Backward };
    }

    private static BattleArrayUpgradeResp Upgrade(Player player, BattleArrayUpgradeReq request)
    {
        // Type counts from one and Levels from zero, so Type 4 raises Levels[3].
        Require(request.Type is >= 1 and <= PartyRules.Slots, ResultCode.InvalidParameter);
        var levels = player.Own<LineSkillState>().Levels;
        int level = levels[request.Type - 1];
        Require(level < KnightageRules.MaxLineSkillLevel, ResultCode.MaxOver);
        var price = KnightageRules.LineSkillPrice(level, player.Profile.Level) ?? throw Refuse(ResultCode.MaxOver);
        bool inAdvance = price.eContentsType == ContentsType.Array_Prepay;
        // Nobody pays diamonds who has agreed to gold.
        Require(request.InCash || !inAdvance, ResultCode.InsufficientUserLevel);
        // Payment comes before the raise, so if it throws, the level stays.
        player.Pay(price.ItemIndex, price.ItemCount, Reason.BattleArrayUpgrade);
        return new() { Type = request.Type, Level = ++levels[request.Type - 1], Cost = price.ItemCount, Overrun = inAdvance };
    }
}
