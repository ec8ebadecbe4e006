/*
 * Checks the helpers around heroes: finding skills by id, judging whether a party or an outfit is
 * full, swapping worn pieces, and turning heroes into profiles and briefs. Several helpers are
 * called on null or on lists with gaps, which they must bear.
 */
using Qel.Shared;

namespace Protocol.Tests.Rules;

public class HeroRulesTests
{
    /// <summary>
    /// Every slot holds its own id from 1 to 7, so an id tells where a skill was found. The slot
    /// names differ from the property names: the Passive list answers "Normal", and Rank answers
    /// "Passive".
    /// </summary>
    static readonly Skills skills = new()
    {
        Active = new() { Id = 1 }, Active2 = new() { Id = 2 }, Passive = [new() { Id = 3 }], Rank = new() { Id = 4 },
        Ultimate = new() { Id = 5 }, Line = new() { Id = 6 }, Potentiality = [new() { Id = 7 }],
    };

    [Theory]
    [InlineData(1, "Active1")]
    [InlineData(2, "Active2")]
    [InlineData(3, "Normal")]
    [InlineData(4, "Passive")]
    [InlineData(5, "Ultimate")]
    [InlineData(6, "LinePassive")]
    [InlineData(7, "Potential")]
    [InlineData(8, null)]
    public void Skills_are_found_with_their_slot(int id, string? slot)
    {
        Assert.Equal(slot, skills.GetSkillType(id));
        Assert.Equal(id <= 6 ? id : null, skills.GetSkill(id)?.Id); // potentiality skills are learned, not in use
    }

    [Fact]
    public void Nothing_is_found_without_skills()
    {
        // No skills at all gives "None", while an id that isn't among existing skills gives null.
        Assert.Equal("None", ((Skills?)null).GetSkillType(1));
        // An id of 0 must not match a slot that is empty.
        Assert.Null(new Skills().GetSkill(0));
        Assert.Null(((List<Skill>?)null).GetSkill(1));
    }

    /// <summary>
    /// It is the first five places that count. In the second sample five ids are set, but the fifth
    /// place is 0 and the sixth doesn't make up for it; in the first, the empty sixth place does no
    /// harm.
    /// </summary>
    [Theory]
    [InlineData(true, 1L, 2L, 3L, 4L, 5L, 0L)]
    [InlineData(false, 1L, 2L, 3L, 4L, 0L, 6L)]
    [InlineData(false, 1L, 2L, 3L, 4L)]
    public void A_full_party_has_five_heroes(bool full, params long[] ids) => Assert.Equal(full, ids.ToList().IsFullParty());

    [Fact]
    public void Worn_pieces_are_found_and_replaced()
    {
        // Place 0 is empty and places 1 to 5 hold the serials 1 to 5, so here a serial is also its
        // index.
        var hero = new Hero { Gears = [null!, .. Enumerable.Range(1, 5).Select(serial => new EquipItem { Serial = serial })] };
        Assert.False(hero.IsFullyEquipped());

        var better = new EquipItem { Serial = 70 };
        Assert.Equal(3, hero.ReplaceEquipItem(3, better)?.Serial);
        Assert.Same(better, hero.Gears[3]);
        // Serial 3 is no longer worn after the swap, so there is nothing to replace and null comes
        // back.
        Assert.Null(hero.ReplaceEquipItem(3, better));
        Assert.Same(better, hero.GetEquipItem(70));

        hero.Gears[0] = new EquipItem();
        Assert.True(hero.IsFullyEquipped());
    }

    [Fact]
    public void Briefs_and_profiles_carry_what_others_may_see()
    {
        var hero = new Hero { HeroId = 1, Unit = 2, Level = 3, Evolve = 4, Rank = 5, Upgrade = 6, Skin = 7, Gears = [], Skills = skills, Exp = 8 };
        var profile = hero.ToProfile();
        // Compares the exact type, so handing out the hero itself as its profile would fail.
        Assert.Equal(typeof(HeroProfile), profile.GetType());
        Assert.Equal((1, 2, 3, 4, 5, 6, 7), (profile.HeroId, profile.Unit, profile.Level, profile.Evolve, profile.Rank, profile.Upgrade, profile.Skin));
        // Gears and skills are shared with the hero and not copied: a later change to them shows
        // in both.
        Assert.Same(hero.Gears, profile.Gears);
        Assert.Same(skills, profile.Skills);

        var player = new PlayerProfile { UserProfile = new() { Id = 9 }, HeroProfiles = [profile] };
        var brief = player.ToBrief();
        // The expected brief is a new object, so this relies on briefs being equal by their
        // values.
        Assert.Equal(new HeroBrief { HeroId = 1, Unit = 2, Level = 3, Evolve = 4, Rank = 5, Upgrade = 6 }, brief.HeroBriefs!.Single());
        Assert.Same(player.UserProfile, brief.ToProfile().UserProfile);
        // An empty place stays in the list as null, which keeps the others at their positions.
        Assert.Null(new List<Hero> { null! }.ToBrief().Single());
        Assert.Equal((3, 4), (new Spirit { Level = 3 }.ToBrief().Level, new Spirit { Rank = 4 }.ToProfile().Rank));
    }
}
