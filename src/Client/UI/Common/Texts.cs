/// <summary>Numbers of system texts that several places show. A place that means something else gets a row of its own.</summary>
public static class Texts
{
    // Words of buttons and titles
    public const int Ok = 1040;
    public const int Cancel = 1041;
    public const int Notice = 1132;
    public const int Buy = 1020;
    public const int Change = 1173;
    public const int TakeApart = 1272;
    public const int OnceMore = 1317;
    public const int Start = 1351;
    public const int Upgrade = 1467;
    public const int SetOff = 3200;
    public const int Compose = 3300;
    public const int Claim = 4028;
    public const int Begin = 4053;
    public const int RegisterSale = 4426;
    public const int Combine = 4500;
    public const int Purchase = 1050032;
    public const int BreakSeal = 1050221;
    public const int ChangeEmblem = 4121;
    public const int RepeatBattles = 4605;
    public const int GoodToKnow = 1300004;
    public const int NamePreset = 1211;

    // Headings and names
    public const int PackageHolds = 11262;
    public const int BattlePower = 1011;
    public const int TotalPrice = 1030;
    public const int Party = 1062;
    public const int Score = 1133;
    public const int Rewards = 1184;
    public const int MythicAwakening = 1268;
    public const int YouReceived = 1323;
    public const int Amount = 1329;
    public const int Mastery = 1357;
    public const int Worn = 1410;
    public const int NewCostume = 1416;
    public const int Success = 1436;
    public const int UltimateSkill = 1655;
    public const int FirstActive = 1656;
    public const int SecondActive = 1657;
    public const int RankSkill = 1658;
    public const int Ultimate = 3026;
    public const int Sold = 1806;
    public const int Heroes = 1983;
    public const int RewardReceived = 3138;
    public const int ClearTime = 3183;
    public const int NoRankYet = 3330;
    public const int GuildMember = 4102;
    public const int OpenToAll = 4106;
    public const int AskToJoin = 4112;
    public const int EmblemGround = 4130;
    public const int EmblemSign = 4131;
    public const int OrderPower = 4153;
    public const int NoGuild = 4253;
    public const int BattlesSoFar = 4604;
    public const int Won = 5331;
    public const int Lost = 5332;
    public const int Drawn = 11297;
    public const int Battle = 11299;
    public const int Preset = 5601;
    public const int Max = 7501;
    public const int Exp = 7506;
    public const int NotLearned = 11141;
    public const int Awakening = 11199;
    public const int Combined = 1040009;
    public const int MainReward = 1090016;
    public const int SoldOut = 1300211;
    public const int CardsFull = 60183000;
    public const int Mileage = 1300222;
    public const int Ended = 11000829;

    // The first of a row of texts
    public const int FirstTier = 1235;
    public const int FirstParty = 11083;
    public const int FirstOutcome = 11283;
    public const int FirstTeam = 1300372;
    public const int Guardian = 1502;
    public const int Fighter = 1503;
    public const int Mage = 1504;
    public const int Helper = 1505;
    public const int Archer = 1733;

    // Orders of lists
    public const int ByStars = 3745;
    public const int ByLevel = 3746;
    public const int HeroRank = 3747;
    public const int ByPower = 3748;
    public const int ByTier = 3749;
    public const int ByNewest = 3750;

    // With a number
    public const int AtItsLimit = 968;
    public const int InParentheses = 962;
    public const int DaysAndHoursLeft = 1081;
    public const int HoursAndMinutesLeft = 1082;
    public const int MinutesAndSecondsLeft = 1083;
    public const int MinutesAndSeconds = 1085;
    public const int RankOfPlayer = 1094;
    public const int MinutesAgo = 1099;
    public const int HoursAgo = 1100;
    public const int DaysAgo = 1101;
    public const int Battles = 1106;
    public const int Cooldown = 1539;
    public const int Stars = 2001;
    public const int Times = 2004;
    public const int Points = 3740;
    public const int LevelOrHigher = 4111;
    public const int OutOf = 4287;
    public const int WonAndLost = 4613;
    public const int Rank = 5125;
    public const int Percent = 5170;
    public const int Level = 9382;
    public const int TopShare = 11257;
    public const int Day = 1020021;
    public const int Left = 1020031;
    public const int OpensAgainIn = 1050131;
    public const int Round = 1300432;
    public const int Lap = 1300473;
    public const int Stages = 20000063;
    public const int PlusPercent = 20000071;

    // What is missing
    public const int NothingFitsChoice = 60060020;
    public const int NotEnoughOf = 1050030;
    public const int NoGold = 1049;
    public const int FewMaterials = 1914;
    public const int NoRankSprites = 1919;
    public const int EmptyParty = 3171;
    public const int NoEntriesToday = 3201;
    public const int NoRaidTicket = 3231;
    public const int NoHeroMatches = 3315;
    public const int FewMaterialsOrGold = 3326;
    public const int MaterialsMissing = 3806;
    public const int NoSpiritYet = 3818;
    public const int NoEntries = 5320;
    public const int NoPieceFits = 6003;
    public const int NoMorePages = 11216;
    public const int NoRecords = 11247;
    public const int EveryPartyNeedsHero = 1040004;
    public const int EveryTeamNeedsHero = 1300414;
    public const int NoTickets = 1300428;
    public const int NoOwnGuild = 1105003;
    public const int FewCrystals = 11000839;
    public const int FewGoldenCrystals = 11000840;

    // What is full
    public const int HeroesFull = 3158;
    public const int BagFull = 3159;
    public const int SpiritsFull = 3227;
    public const int GoldFullQuestion = 4627;
    public const int CannotCarryMore = 4808;
    public const int BoughtAll = 60080010;
    public const int PlacesTaken = 9419;
    public const int PartyFull = 1300363;

    // What is not open
    public const int SkillOpensAtStars = 1537;
    public const int ClearStageFirst = 3024;
    public const int ClearWayFirst = 3222;
    public const int AccountLevelTooLow = 4305;
    public const int ClearToRepeat = 4626;
    public const int NotWrittenYet = 9999;
    public const int ClosedForNow = 1130034;
    public const int BeingRepaired = 1130035;
    public const int EventEnded = 1290042;
    public const int OfferEnded = 60080009;
    public const int ThisSeason = 1300181;
    public const int SeasonCounted = 1300182;
    public const int OpensAtGuildLevel = 1300256;
    public const int CountingRewards = 1300260;
    public const int Waiting = 1300264;
    public const int GuildTooSmall = 1300272;
    public const int UnderWay = 2053;
    public const int WarNotBegun = 11271;
    public const int WarMovedOn = 11454;
    public const int GuildRaidOver = 4717;
    public const int PlaceOpensAtTranscend = 11140;
    public const int NotForSaleNow = 11000492;
    public const int RefreshAgainIn = 1300111;

    // Why something can't be done
    public const int PurchaseFailed = 50018002;
    public const int KinderWords = 3108;
    public const int NoFurtherApart = 3307;
    public const int Locked = 3760;
    public const int Unlocked = 3761;
    public const int HeroSealed = 3784;
    public const int HeroesOfOneGrade = 3808;
    public const int HeroesAtLevelLimit = 3809;
    public const int TopStoneQuestion = 11148;
    public const int DefendsAlready = 11367;
    public const int TooFewStarsToWear = 1040013;
    public const int OtherClass = 1040014;
    public const int HighestRankFirst = 1040016;
    public const int OnlyForUpgrades = 1040020;
    public const int ChooseWhatToSell = 1010501;
    public const int ReadyAlready = 1110001;
    public const int PartyIsGathered = 1300342;
    public const int OrderSet = 1300398;
    public const int OrderFirst = 1300399;

    // News of a party or a run
    public const int RoomLost = 1300115;
    public const int ClimbStopped = 1682;
    public const int LeaderLeft = 3618;
    public const int RunStopped = 4614;
    public const int AwayTooLong = 5182;
    public const int MemberLeft = 1300154;
    public const int PartyGone = 1300364;

    // Questions
    public const int LockedPieceQuestion = 1194;
    public const int UnsealToSellQuestion = 4437;
    public const int LogOutQuestion = 9405;
    public const int UnsealQuestion = 1050222;
    public const int MythicQuestion = 1051018;
}
