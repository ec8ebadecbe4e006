/*
 * Compares status values, battle points and skill damage with results worked out by hand. The
 * constructor fills the design tables with a few round numbers, cases pairs a name with an
 * expected number and a delegate, and the theory runs one delegate per name. The helpers at the
 * end build heroes, monsters, gear and blows on top of those rows, so changing a row moves the
 * expected values of the cases that read it.
 */
using Qel.Shared;
using Qel.Shared.SkillFormula;
using static Qel.Shared.StatusType;

namespace Client.Tests.Battle;

/// <summary>Status, battle point and damage against numbers worked out by hand.</summary>
public class WorkedNumbersTests : ClientWorld
{
    private const int Knight = 1, Sword = 11, Helm = 12, Keepsake = 13, Potion = 14, Costume = 15;
    /// <summary>
    /// The first three index formula rows as well as hits, as a hit finds its formula by its own
    /// index. Product is the function code that both tenths share.
    /// </summary>
    private const int Growing = 1, TenthOfAttack = 2, TenthOfHP = 3, Product = -581903304;

    /// <summary>
    /// A combatant with only the given values. Level and evolve stay 1 unless set, so growth
    /// doesn't disturb a case, and the fixed seed makes its dice repeatable.
    /// </summary>
    private sealed class Fighter(BattleType type, params (StatusType Type, float Value)[] values) : IBattleObject
    {
        public BattleType BattleType => type;
        public int Evolve { get; init; } = 1;
        public int Rank => 0;
        public int Level { get; init; } = 1;
        public IStatus Status { get; } = With(values);
        public Random_VB Random { get; } = new(1);
    }

    /// <summary>
    /// The delegates delay the work, because this static field is set before a constructor has
    /// filled the tables. The indexer syntax lets a repeated name replace the earlier case without
    /// an error. Sword: 100 + 50 x 1.2 + 11 % of 100 = 171; the costume adds a tenth of that,
    /// giving 188.1. The preview takes the tenth from 100 instead, 171 + 10 = 181, and lacks the
    /// set's 100 HP. Defence of -60 and the constant of 60 sum to zero, and the blow passes whole.
    /// </summary>
    private static readonly Dictionary<string, (double Expected, Func<double> Actual)> cases = new()
    {
        ["a new hero has the values of his row"] = (1000, () => Hero()[HP]),
        ["level, evolve and rank multiply: 100 x 2.45 x 1.1 x 1.06²"] = (302.8102, () => Hero(level: 10, evolve: 2, rank: 2)[Attack]),
        ["speed doesn't grow"] = (3, () => Hero(level: 10, evolve: 2, rank: 2)[MoveSpeed]),
        ["a monster of level 5: 100 x 1.2 x 0.7"] = (84, () => Monster(5)[Attack]),
        ["an attack option is a share of the base"] = (1150, () => StatusCalculator.CalcStatusValue(Attack, 1000, 50, 10)),
        ["other options add"] = (4, () => StatusCalculator.CalcStatusValue(MoveSpeed, 3, 0, 1)),
        ["whole HP are cut"] = (99, () => With((HP, 99.9f)).HP),
        ["a sword: 50 x 1.2 and 10 % x 1.1"] = (171, () => Hero(gears: [Sword])[Attack]),
        ["with another star: 50 x 1.2 and 20 % x 1.1"] = (182, () => Hero(gears: [Sword], stars: 2)[Attack]),
        ["what is no equipment adds nothing"] = (100, () => Hero(gears: [Potion])[Attack]),
        ["half a set adds nothing"] = (1000, () => Hero(gears: [Sword, Sword])[HP]),
        ["a whole set counts once"] = (1100, () => Hero(gears: [Sword, Helm, Helm])[HP]),
        ["a costume reads the wearer's values"] = (188.1, () => Hero(gears: [Sword], skin: Costume)[Attack]),
        ["battle point without anything"] = (1160, () => Hero()[BattlePower]),
        ["skills by level, and the second active before it is learnt"] = (10 + 20 * 3 + 10 * 2 + 10, () => StatusCalculator.CalcSkillPoint(3, null,
            new RecordedSkills(new Skills { Ultimate = new Skill { Id = 1, Level = 3 }, Active = new Skill { Id = 2, Level = 2 } }), null)),
        ["only one keepsake counts"] = (1180, () => Hero(gears: [Keepsake, Keepsake])[BattlePower]),
        ["the preview leaves sets out and takes the costume at 100"] = (181 + 50 + 1000 + 10,
            () => StatusCalculator.CalcBattlePoint(Knight, 1, 1, 0, Costume, [Piece(Sword), Piece(Helm)], null, null)),
        ["a formation skill"] = (100, () => Hero().CalcFormationBattlePoint(SkillHitTable.GetData(TenthOfHP), 1)),
        ["a formula grows with the level"] = (280, () => (double)SkillFormulaDictionary.GetSkillValue(Growing, 10, 1, 0, null, null)),
        ["a hit without a formula"] = (1, () => (double)SkillFormulaDictionary.GetSkillValue(99, 10, 1, 0, null, null)),
        ["no reference ignores defence"] = (100, () => Blow(ReferenceType.None, true, [], [(Defence, 9999)])),
        ["defence equal to the constant takes a quarter"] = (75, () => Blow(ReferenceType.AppDef, false, [], [(Defence, 60)])),
        ["the constant grows: 60 x 1.58 x 1.1"] = (0.25, () => (double)SkillCalculator.GetDefenceValue(
            new Fighter(BattleType.None), new Fighter(BattleType.None, (Defence, 104.28f)) { Evolve = 2, Level = 10 })),
        ["defence that cancels the constant"] = (100, () => Blow(ReferenceType.AppDef, false, [], [(Defence, -60)])),
        ["full penetration"] = (100, () => Blow(ReferenceType.AppDef, false, [(AttackPenRate, 100)], [(Defence, 60)])),
        ["a critical blow"] = (150, () => Blow(ReferenceType.AppDef, true, [(CriticalDamage, 150)], [])),
        ["is never weaker than a plain one"] = (100, () => Blow(ReferenceType.AppDefCri, false, [(CriticalDamage, 150)], [(CriticalDefence, 60)])),
        ["without defence there is no critical defence"] = (150, () => Blow(ReferenceType.NoAppDefCri, false, [(CriticalDamage, 150)], [(CriticalDefence, 60)])),
        ["flat amounts"] = (80, () => Blow(ReferenceType.NoAppDefNoCri, true, [(AddAttackAmount, 10), (CriticalDamage, 150)], [(DamageReduceAmount, 30)])),
        ["magic against armour"] = (1.15, () => Affinity(BattleType.Magic, BattleType.Defence)),
        ["magic against blades"] = (0.85, () => Affinity(BattleType.Magic, BattleType.Physical)),
        ["no class, no affinity"] = (1, () => Affinity(BattleType.Physical_Exp, BattleType.Defence)),
    };

    /// <summary>
    /// xUnit builds a new instance for each case, so the tables are filled before each one.
    /// </summary>
    public WorkedNumbersTests()
    {
        DesignData.Connect();
        // The position decides the index: the first value becomes row 1, the 60 row 6. Level 10
        // amounts to 29 steps: 1 + 29 x 0.05 = 2.45 for attack, 1 + 29 x 0.02 = 1.58 for the
        // defence constant.
        foreach (var (at, value) in new[] { 0.05f, 0.1f, 0.06f, -0.35f, 0.01f, 60, 0.02f, 0.1f, 0.1f, 0.1f }.Index())
            Load(new StatusTable { Index = at + 1, Value = value });
        foreach (var (key, value) in new[] { (1401, 1), (1411, 1), (1592, 20), (1770, 3), (1773, 5), (2053, 10), (2054, 20), (3076, 20) })
            Load(new GlobalTable { Index = key, Value = value });
        // The rows are linked by index. Sword (1001) and Helm (1002) complete set 1, whose skill 1
        // leads to TenthOfHP, hence 1100 HP; the costume leads through skill 2 to TenthOfAttack.
        // Potion has an attack of 50 in its equipment row but the item type None, so it must add
        // nothing.
        Load(
            new UnitTable { Index = Knight, Attack = 100, Defence = 50, HP = 1000, MoveSpeed = 3 },
            Item(Sword, ItemType.Equipment, 1001), Item(Helm, ItemType.Equipment, 1002), Item(Keepsake, ItemType.Equipment, 1006),
            Item(Potion, ItemType.None, 0), Item(Costume, ItemType.Skin, 0),
            new EquipItemTable { Index = Sword, EquipType = 1001, StatusType = (short)Attack, StatValue = 50, OptionGroup1 = 1 },
            new EquipItemTable { Index = Helm, EquipType = 1002 }, new EquipItemTable { Index = Keepsake, EquipType = 1006 },
            new EquipItemTable { Index = Potion, StatusType = (short)Attack, StatValue = 50 },
            new EquipOptionTable { Index = 1, StatusType = (short)Attack, Star1_Value = 10, Star2_Value = 20 },
            new EquipSetTable { Index = 1, EquipType1 = 1001, EquipType2 = 1002, SkillIndex = 1 }, new UnitSkinTable { Index = Costume, CostumeSkill = 2 },
            new SkillTable { Index = 1, SkillHit01 = TenthOfHP }, new SkillTable { Index = 2, SkillHit02 = TenthOfAttack },
            new SkillHitTable { Index = TenthOfHP, StatusType = (short)HP }, new SkillHitTable { Index = TenthOfAttack, StatusType = (short)Attack },
            new SkillFormulaValueTable { Index = Growing, FuncHashCode = 1361970776, Value1 = 100, TokenType2 = (short)TokenType.Level, Value3 = 1, Value4 = 20 },
            new SkillFormulaValueTable { Index = TenthOfAttack, FuncHashCode = Product, TokenType1 = (short)TokenType.Attack, Value2 = 0.1f },
            new SkillFormulaValueTable { Index = TenthOfHP, FuncHashCode = Product, TokenType1 = (short)TokenType.HP, Value2 = 0.1f });
    }

    /// <summary>
    /// Names are passed instead of delegates because strings can be serialised, which lets a test
    /// runner list each case on its own.
    /// </summary>
    public static TheoryData<string> Cases => [.. cases.Keys];

    [Theory, MemberData(nameof(Cases))]
    public void The_formulas_give_what_was_worked_out(string name) => Assert.Equal(cases[name].Expected, cases[name].Actual(), 0.001);

    /// <summary>
    /// Finds the table through the row's own type, which must declare a public static table_. That
    /// field, Index and AddData are bound at run time, so a row type without them fails here and
    /// not when compiling.
    /// </summary>
    private static void Load(params dynamic[] rows)
    {
        foreach (var row in rows) row.GetType().GetField("table_").GetValue(null).AddData(row.Index, row);
    }

    /// <summary>
    /// Index and TypeValue hold the same code, so an item leads to the equipment or skin row of
    /// that number.
    /// </summary>
    private static ItemTable Item(int code, ItemType type, short slot) => new() { Index = code, ItemType = (short)type, SubType = slot, TypeValue = code };

    /// <summary>
    /// The stars go into Evolve and pick the option column: 10 with one star, 20 with two. With
    /// Upgrade 2 the sword's 50 counts as 60.
    /// </summary>
    private static EquipItem Piece(int code, int stars = 1) => new() { Id = code, Upgrade = 2, Evolve = stars, RandomStatus1 = 1 };

    private static StatusCalculator Hero(int level = 1, int evolve = 1, int rank = 0, int skin = 0, int[]? gears = null, int stars = 1) =>
        StatusCalculator.Of(new HeroProfile
        {
            Unit = Knight, Level = level, Evolve = evolve, Rank = rank, Skin = skin, Gears = gears?.Select(code => Piece(code, stars)).ToList(),
        });

    private static StatusCalculator Monster(int level)
    {
        var status = new StatusCalculator();
        status.CalcMonsterStatus(UnitTable.GetData(Knight), level, 1);
        return status;
    }

    private static StatusCalculator With(params (StatusType Type, float Value)[] values)
    {
        var status = new StatusCalculator();
        foreach (var (type, value) in values) status.SetBaseStatusValue(type, value);
        return status;
    }

    /// <summary>
    /// Growing gives 100 at level 1 (and 100 + 9 x 20 = 280 at level 10), so results read as
    /// percentages. The reference type outranks the critical flag: NoAppDefCri gives 150 in spite
    /// of false, and NoAppDefNoCri leaves CriticalDamage out in spite of true, 100 + 10 - 30 = 80.
    /// </summary>
    private static double Blow(ReferenceType reference, bool critical, (StatusType, float)[] attacker, (StatusType, float)[] defender) =>
        SkillCalculator.GetHitValue(new Fighter(BattleType.None, attacker), new Fighter(BattleType.None, defender), 1, 1,
            new SkillHitTable { Index = Growing, ReferenceType = (short)reference }, critical);

    private static double Affinity(BattleType attacker, BattleType defender) => (double)SkillCalculator.CalcSynastryDamage(new Fighter(attacker), new Fighter(defender));
}
