namespace Qel.Shared;

public enum TutorialType
{
    None = 0, StartTutorial = 1, GoAdventure = 2, HeroGacha = 3, TeamSetup = 4, HeroLevelUp = 5, HeroUp = 6, CameraTutorial = 7,
    EquipItem = 8, DailyMission = 9, SkillUp = 10, TeamSetup2 = 11, FormationInchant = 12, BreakInTime = 13, DailyDungeon = 14,
    Quest = 15, MazeTutorial = 16, GodAnimal = 17, AccountSKill = 18, Competition = 19, Occupy = 20, Raid = 21, DeathMatch = 22,
    MarketTutorial = 23, GuildTutorial = 24, Showcase = 25, nextdungeon = 26, ChapterReward = 27, GoHeroBook = 28, StartEpisode2 = 29,
    StartEpisode3 = 30, Book = 31, Achievement = 32, GuildRaid = 33, HeroRecharge = 34, HeroEvolveUp = 35, HeroCompose = 36,
    HeroTranscendence = 37, HeroEnhance = 38, HeroSkillUp = 39, EquipEvolveUp = 40, EquipReforge = 41, EquipCompose = 42,
    BattleArray = 43, Mastery = 44, Guild = 45, Collection = 46, RelationShip = 47, HeroInfo = 48, Pub = 49, Subjugation = 50,
    HeroDungeon = 51, Max = 52, Count = 51
}
