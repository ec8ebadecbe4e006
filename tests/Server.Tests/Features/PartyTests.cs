/*
 * Covers the set-up of a party: its heroes and presets, line skills and masteries. Saving creates
 * the heroes it names and builds a request for them, which a test sends as it is or with one thing
 * changed. Where choices must last, the server is restarted before the result is read from the
 * lists or from BattleSetUp, which shows what a preset takes into battle.
 */
using Server.Features;

namespace Server.Tests.Features;

public class PartyTests : ServerWorld
{
    private const int Knight = 101, Fighter = 201, Mage = 301, Helper = 401, Archer = 501, AwakenedKnight = 1107, SameKnight = 107;

    /// <summary>
    /// A position in units is a slot, and 0 leaves it empty. Each other number adds a new one-star
    /// hero, so naming a unit twice gives two heroes with different ids.
    /// </summary>
    private HeroPartySaveReq Saving(params int[] units) => new() { Heroes = [.. units.Select(unit => unit == 0 ? 0 : Me.AddHero(UnitTable.GetData(unit), 1).HeroId)] };

    private HeroPartyListResp List() => Ask<HeroPartyListResp>(new HeroPartyListReq());

    [Fact]
    public void A_new_player_has_two_lawful_presets_and_a_choice_for_every_content()
    {
        var list = List();
        Assert.Equal((2, (int)PartyType.Max), (list.HeroPartyList!.Count, list.ContentsPartyList!.Count));
        // Saving a preset back unchanged succeeds only if it keeps the rules, which is how the
        // starting parties are checked.
        foreach (var party in list.HeroPartyList) Ask<HeroPartySaveResp>(new HeroPartySaveReq { Index = party.Index, Heroes = party.Heroes });
        Assert.Equal([Knight, Fighter, Mage, Helper, Archer], Ask<HeroCatalogResp>(new HeroCatalogReq()).UnitLists!);
    }

    /// <summary>
    /// In order: nobody, a mage alone, a knight alone in the seventh slot, one unit twice, two
    /// units that count as the same knight, a material, six heroes, and a tenth slot. A knight
    /// alone in the first slot is lawful, so the third row fails by his place.
    /// </summary>
    [Theory]
    [InlineData]
    [InlineData(Mage)]
    [InlineData(0, 0, 0, 0, 0, 0, Knight)]
    [InlineData(Knight, Knight)]
    [InlineData(AwakenedKnight, SameKnight)]
    [InlineData(906)] // material
    [InlineData(Knight, Fighter, 102, Mage, Helper, Archer)]
    [InlineData(Knight, 0, 0, 0, 0, 0, 0, 0, 0, Archer)]
    public void An_unlawful_party_is_refused(params int[] units) => Assert.Equal(ResultCode.InvalidParameter, Refused(Saving(units)));

    [Fact]
    public void So_is_one_with_a_seal_a_foreign_spirit_or_an_unknown_mastery()
    {
        var request = Saving(Knight);
        Refused(new HeroPartySaveReq { Heroes = request.Heroes, SpiritId = 5 });
        Refused(new HeroPartySaveReq { Heroes = request.Heroes, Mastery = 5 });
        // A new player has presets 0 and 1, so index 2 does not exist yet.
        Refused(new HeroPartySaveReq { Heroes = request.Heroes, Index = 2 });
        // The last hero in the list is the one Saving has just added. Once he is unsealed the same
        // request passes, so nothing else in it was at fault.
        Me.Heroes[^1].Seal = true;
        Refused(request);
        Ask<HeroUnSealingResp>(new HeroUnSealingReq { HeroId = request.Heroes![0] });
        Ask<HeroPartySaveResp>(request);
    }

    [Fact]
    public void Presets_are_bought_step_by_step_up_to_eight_and_contents_keep_their_choice()
    {
        Me.User.Dia = 1000;
        // Steps must be bought in order; the second is refused while the first is missing.
        Refused(new PartySetAddReq { PartySetStep = 2 });
        Assert.Equal(50, Ask<PartySetAddResp>(new PartySetAddReq { PartySetStep = 1 }).Cost);
        Assert.Equal(ResultCode.InsufficientUserLevel, Refused(new PartySetAddReq { PartySetStep = 2 }));
        Me.Profile.Level = 60;
        // Two presets at the start and six steps make eight, so step 7 goes over the maximum.
        for (sbyte step = 2; step <= 6; step++) Ask<PartySetAddResp>(new PartySetAddReq { PartySetStep = step });
        Assert.Equal(ResultCode.MaxOver, Refused(new PartySetAddReq { PartySetStep = 7 }));

        Ask<BattleArraySelectResp>(new BattleArraySelectReq { PartyType = PartyType.Raid, PartyIndex = 7 });
        Ask<HeroPartyDisplayResp>(new HeroPartyDisplayReq { Index = 2 });
        Refused(new HeroPartyDisplayReq { Index = 8 });
        Restart();
        var list = List();
        // The first entry is the preset chosen for display and the fifth the one chosen for raids;
        // the others keep preset 0.
        Assert.Equal([2, 0, 0, 0, 7], list.ContentsPartyList!.Take(5).Select(static choice => (int)choice.PIndex));
        // The six steps cost 450 of the 1000 diamonds together. A bought preset is not empty: it
        // holds the hero of the profile.
        Assert.Equal((550, Me.Profile.HeroId), (Me.User.Dia, list.HeroPartyList![7].Heroes!.Single(static id => id > 0)));
    }

    [Fact]
    public void A_line_skill_costs_gold_up_to_the_account_level_and_diamonds_beyond()
    {
        Me.Profile.Level = 2;
        var cheap = Ask<BattleArrayUpgradeResp>(new BattleArrayUpgradeReq { Type = 5 });
        // The skill now stands at 2, the level of the account, so another step is refused for gold
        // and needs InCash.
        Refused(new BattleArrayUpgradeReq { Type = 5 });
        var dear = Ask<BattleArrayUpgradeResp>(new BattleArrayUpgradeReq { Type = 5, InCash = true });
        Assert.Equal((false, true, 3), (cheap.Overrun, dear.Overrun, dear.Level));
        Assert.Equal((50_000 - cheap.Cost, 300 - dear.Cost), ((int)Me.User.GameMoney, Me.User.Dia));

        Refused(new BattleArrayUpgradeReq { Type = 10 });
        Refused(new BattleArrayChooseReq { Forward = 3, Middle = 4, Backward = 6 });
        Refused(new BattleArrayChooseReq { Forward = 0, Middle = 4, Backward = 9 });
        Ask<BattleArrayChooseResp>(new BattleArrayChooseReq { Forward = 0, Middle = 4, Backward = 8 });
        Restart();
        var setUp = Me.BattleSetUp(Me.Preset(0));
        // The level bought as Type 5 appears at Middle 4: upgrades count the skills from 1,
        // choices from 0.
        Assert.Equal((4, 3, 8, 0), (setUp.Middle, setUp.MiddleLv, setUp.Backward, setUp.SelMasteries!.Count));
    }

    [Fact]
    public void Mastery_takes_only_what_was_learned_and_goes_into_battle_with_its_party()
    {
        // SkillCode -1 leaves a group without a choice. The same request is sent before and after
        // learning 2202, so learning is what makes the difference.
        var choice = new SelectMasterySkillsReq { SelectSlot = 2, MasteryInfo = new() { SelectSkill = [new() { Group = 1, SkillCode = 2202 }, new() { Group = 2, SkillCode = -1 }] } };
        Refused(choice);
        Refused(new AddMasterySkillReq { Group = 1, SkillCode = 2204 });
        Ask<AddMasterySkillResp>(new AddMasterySkillReq { Group = 1, SkillCode = 2202 });
        Assert.Equal(ResultCode.ProcessedAlready, Refused(new AddMasterySkillReq { Group = 1, SkillCode = 2202 }));
        Ask<SelectMasterySkillsResp>(choice);
        Ask<MasterySkillSlotNameResp>(new MasterySkillSlotNameReq { Slot = 2, Name = "All out" });
        Refused(new MasterySkillSlotNameReq { Slot = 2, Name = " " });
        Refused(new MasterySkillSlotNameReq { Slot = 6, Name = "Sixth" });
        // A preset counts mastery slots from 0, so 1 means the slot that requests call 2.
        Me.Preset(1).Mastery = 1;
        Restart();

        var presets = Ask<MasterySkillsResp>(new MasterySkillsReq()).Mastery!;
        Assert.Equal([0, -1], presets.Slot1!.SelectSkill!.Take(2).Select(static entry => entry.SkillCode));
        Assert.Equal(("All out", 180), (presets.Slot2!.Name, Me.User.Dia));
        // The group left at -1 does not go into battle, so one skill remains.
        Assert.Equal(2202, Assert.Single(Me.BattleSetUp(Me.Preset(1)).SelMasteries!).SkillCode);
    }
}
