using Qel.Shared;

/// <summary>What a unit's plain blow is called: by the way in which it strikes, or by what it sends.</summary>
public static class BlowNames
{
    private const int Cut = 60197750, Arrow = 60197751, Bite = 60197752, Claws = 60197753, Fist = 60197754, Tackle = 60197755;
    private const int Slam = 60197756, Fire = 60197757, Water = 60197758, Leaves = 60197759, Light = 60197760, Shadow = 60197761;
    private const int Stones = 60197762, Spores = 60197763, Song = 60197764, Pages = 60197765, Cogs = 60197766, Magic = 60197767;
    private const int Goo = 60200050;

    public static int Of(ZORBattleObject unit)
    {
        bool isByHand = unit.BattleType is not (BattleType.Magic or BattleType.Support or BattleType.Shooter);
        return unit switch
        {
            { ModelData.blow_: ['n', 'o', 't', 'e', ..] } => Song,
            { BattleType: BattleType.Support } and not BattleMonster => Light,
            BattleMonster when isByHand => OfForm(unit.ModelData.blow_),
            { ModelData.matter_.Length: > 0 } => OfForm(unit.ModelData.matter_),
            _ when isByHand => Cut,
            { BattleType: BattleType.Shooter } => Arrow,
            _ => OfForm(unit.ModelData.element_),
        };
    }

    private static int OfForm(string form) => form.Split('_') switch
    {
        ["flame", "dark"] => Shadow,
        ["drops", not "water"] => Goo,
        [var kind, ..] => OfKind(kind),
        _ => Magic,
    };

    private static int OfKind(string kind) => kind switch
    {
        "fangs" => Bite,
        "claws" => Claws,
        "fist" => Fist,
        "ram" => Tackle,
        "thump" => Slam,
        "flame" or "fire" => Fire,
        "drops" or "water" => Water,
        "leaves" or "wood" => Leaves,
        "light" => Light,
        "dark" => Shadow,
        "stone" => Stones,
        "spores" => Spores,
        "pages" => Pages,
        "cogs" => Cogs,
        _ => Magic,
    };
}
