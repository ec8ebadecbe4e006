namespace Server.Features;

/// <summary>A player's parties, for the features that fight with them.</summary>
public static class Presets
{
    public static bool CanFight(Hero hero) => !hero.Seal && UnitTable.GetData(hero.Unit).eBattleType.IsFighter();

    extension(Player player)
    {
        /// <summary>Refuses an index that the player doesn't have.</summary>
        public HeroParty Preset(int index) => player.Parties.ElementAtOrDefault(index) ?? throw Refuse(ResultCode.NotFoundKey);

        /// <summary>The preset that was last chosen for a party type, or the first.</summary>
        public HeroParty PartyFor(byte partyType) => player.Preset(player.ContentsParties.Find(choice => choice.PType == partyType)?.PIndex ?? 0);

        /// <summary>Remembers the preset for a party type, and gives it.</summary>
        public HeroParty ChooseParty(int partyType, int index)
        {
            Require(partyType is >= 0 and < PartyType.Max, ResultCode.InvalidParameter);
            var party = player.Preset(index);
            player.ContentsParties.RemoveAll(choice => choice.PType == partyType);
            player.ContentsParties.Add(new() { PType = (byte)partyType, PIndex = (byte)index });
            return party;
        }

        /// <summary>One more preset, with each of the heroes on a line that suits him.</summary>
        public HeroParty AddPreset(IEnumerable<Hero> heroes)
        {
            var party = new HeroParty { Type = PartyType.Common, Index = (byte)player.Parties.Count, Heroes = PartyRules.EmptySlots() };
            foreach (var hero in heroes) PartyRules.Place(party.Heroes, hero.HeroId, UnitTable.GetData(hero.Unit).eBattleType);
            player.Parties.Add(party);
            return party;
        }

        /// <summary>Refuses what the editor would never have made, be it a preset or a deck.</summary>
        public void CheckParty(List<long> slots, long spiritId, int mastery)
        {
            var heroes = slots.ConvertAll(id => id == 0 ? null : player.Hero(id) ?? throw Refuse(ResultCode.InvalidParameter));
            Require(heroes.OfType<Hero>().All(CanFight), ResultCode.InvalidParameter);
            Require(PartyRules.Check(heroes.ConvertAll(static hero => hero is null ? null : UnitTable.GetData(hero.Unit))) == PartyFault.None, ResultCode.InvalidParameter);
            Require(spiritId == 0 || player.Spirits.Exists(spirit => spirit.SpiritId == spiritId), ResultCode.NoSpiritCard);
            Require(mastery is >= 0 and < KnightageRules.MasteryPresets, ResultCode.InvalidParameter);
        }

        public List<Hero> Members(HeroParty party) => [.. (party.Heroes ?? []).Select(player.Hero).OfType<Hero>()];

        /// <summary>As the player's own screens show it.</summary>
        public int PowerOf(HeroParty party)
        {
            var lines = player.Own<LineSkillState>();
            StatusCalculator? spirit = null;
            if (player.Spirits.Find(held => held.SpiritId == party.SpiritId) is { } chosen) (spirit = new()).CalcSpiritStatus(chosen);
            return (int)PartyPower.Of(
                (party.Heroes ?? []).ConvertAll(id => player.Hero(id) is { } hero ? StatusCalculator.Of(hero) : null),
                line => lines.AppliedTo(line) is var position ? (PartyPower.LineSkill(position), lines.Levels[position]) : default,
                spirit,
                player.Own<MasteryState>().Entries(party.Mastery)
            );
        }

        /// <summary>The power of the first party, for all who look at the player. Sample players stay as they were made.</summary>
        public int Power => player.IsSample ? player.Profile.BattlePoint
            : (int)player.Listed(PartyType.Common, () => (object)player.PowerOf(player.PartyFor(PartyType.Common)));

        /// <summary>Nothing is pushed: the client adds the same by the battle's answer.</summary>
        public void GainHeroExp(HeroParty party, long exp)
        {
            foreach (var hero in player.Members(party)) HeroRules.GainExp(hero, exp);
        }

        /// <summary>What the player brings into a battle besides the heroes of that party.</summary>
        public MasterySkillAndBattleArray BattleSetUp(HeroParty party)
        {
            var lines = player.Own<LineSkillState>();
            return new()
            {
                UserId = player.Id,
                Forward = lines.Forward, Middle = lines.Middle, Backward = lines.Backward,
                ForwardLv = (byte)lines.Levels[lines.Forward], MiddleLv = (byte)lines.Levels[lines.Middle], BackwardLv = (byte)lines.Levels[lines.Backward],
                SelMasteries = player.Own<MasteryState>().Entries(party.Mastery).FindAll(static entry => entry.SkillCode > 0),
                GuildSkillList = player.Guild?.Skills.FindAll(static skill => skill.Level > 0),
                CatalogSkillList = [.. LearningBooks.SkillsOf(player.Catalog.Monsters).Where(static skill => skill.Level > 0)],
            };
        }
    }
}
