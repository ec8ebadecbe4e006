/*
 * Pins down the exact bytes that messages and records are written as, the values that new objects
 * start with, and what descriptions leave out. Messages go through the serializer after their type
 * id, records without one, and both are compared as hexadecimal text. A failing sample means that
 * the format has changed, and with it what the other side of a connection must read.
 */
using Halvex;
using Qel.Shared;
using Buffer = Halvex.Buffer;

namespace Protocol.Tests.Base;

/// <summary>Samples of each class whose order, start values or base could go wrong unnoticed.</summary>
public class WireSampleTests
{
    /// <summary>
    /// The first column is the whole message including its type id, in hexadecimal with spaces for
    /// legibility. The samples set few properties, so that a shifted or swapped one shows up in a
    /// short text.
    /// </summary>
    public static TheoryData<string, Event> Messages => new()
    {
        { "D8 1D 02 00", new DailyResetEvent() },
        { "CC 01 0E C0 00 1E 01 61", new AuthReq { Type = AuthType.VrekmoorPlatform, Id = "a" } },
        { "D2 01 10 0C 00 0A 01", new AuthCheckResp { UserId = 5, Result = true } },
        { "DC 01 04 0C 0A 03 69 6F 73", new LogOut { UserId = 5, DeviceToken = "ios" } },
        { "DA 01 11 08 00 01 01 01 61", new AccountCreateResp { Result = true, Id = "a" } },
        { "8C 06 05 18 01 61 01 62", new VrekGuestLinkReq { OriginAccountId = "a", TargetAccountId = "b" } },
        { "84 25 03 06 02 0A", new GuildRaidStatusReq { _WaitHandle = 1, UserId = 5 } },
        { "CE 01 10 00 08 04 06 08 01 78", new AuthResp { GatewayInfo = new() { SessionServer = "x" } } },
        { "88 25 04 0E 02 0A 06", new GuildRaidReadyReq { _WaitHandle = 1, UserId = 5, DungeonId = 3 } },
        { "D2 36 05 1C 0E D0 0F F4 03", new GuildRaidBossDamageNoti { PartyId = 7, TotalDamage = 1000, PartyDamage = 250 } },
        { "FC 23 06 10 07 1B 60 00 00 00 1E 01", new GuildManagerReq { Guild = new() { JoinLv = 30, IsPublic = 1 } } },
        { "AE 03 08 80 01 04 02 03 08 02", new HeroPartyListResp { ContentsPartyList = [new() { PType = 8, PIndex = 2 }] } },
    };

    [Theory]
    [MemberData(nameof(Messages))]
    public void Messages_have_their_bytes(string bytes, Event message)
    {
        using var buffer = new Buffer();
        var serializer = new Serializer(buffer);
        // Message.Serialize doesn't write the type id, so it is written first, as the samples
        // expect it.
        serializer.Write(message.GetTypeId());
        message.Serialize(serializer);
        // ToHexString puts dashes between the bytes, the samples have spaces.
        Assert.Equal(bytes.Replace(' ', '-'), buffer.ToHexString());
    }

    /// <summary>
    /// Records have no type id, so these texts start with the record itself. Several classes come
    /// once with nothing set and once with a value or two, which shows what setting a property
    /// adds.
    /// </summary>
    public static TheoryData<string, Cell> Records => new()
    {
        { "06 08 01 78", new GatewayInfo { SessionServer = "x" } },
        { "36 00 00 00 00 00 00 00", new User() },
        { "36 04 00 00 00 00 00 00 02", new User { Exp = 1 } },
        { "36 00 40 00 00 00 00 00 00 00 00 00 00 00 03 E8", new User { LastEnergyGen = DateTime.UnixEpoch.AddSeconds(1) } },
        { "09 09 00 0A 03 61 62 63", new UserProfile { Id = 5, Nickname = "abc" } },
        { "13 00 00 00", new PlayerProfile() },
        { "13 04 00 04 03 FF", new PlayerProfile { BattleArray = 3, MasterySlot = 255 } },
        { "0B 00 00", new PlayerDetail() },
        { "0B 02 00 0E", new PlayerDetail { GuildId = 7 } },
        { "02 00", new PlayerBrief() },
        { "09 00 00", new AuctionItem() },
        { "1F 00 00 00 00", new AuctionEquip() },
        { "02 03 01 0A", new AuctionWithdraw { SearchType = 1, RegNum = 5 } },
        { "10 00 02 02", new AuctionHero { HeroId = 1 } },
        { "0E 03 04 01 0A C8 01", new AuctionWithdrawResult { SearchType = 1, RegNum = 5, GainGreenDia = 100 } },
        { "25 00 00 00 00 08 02", new DungeonRewards { AddGold = 1 } }, // after the 33 bits of its base
    };

    /// <summary>
    /// The same comparison as for messages, but nothing is written ahead of the record.
    /// </summary>
    [Theory]
    [MemberData(nameof(Records))]
    public void Records_have_their_bytes(string bytes, Cell record)
    {
        using var buffer = new Buffer();
        record.Serialize(new Serializer(buffer));
        Assert.Equal(bytes.Replace(' ', '-'), buffer.ToHexString());
    }

    /// <summary>
    /// The byte samples can't catch a wrong start value: a new User holds several -1 and still
    /// gives nothing but zeros after its first byte. So the start values are read from the
    /// properties here.
    /// </summary>
    [Fact]
    public void Start_values_hold_until_something_is_set()
    {
        var user = new User();
        Assert.Equal((-1, -1, -1, -1, -1, 1L),
            (user.AdvDungeonId, user.AdvDungeonChapter, user.AdvDungeonId3, user.BreakinTimeEpisode, user.InfinityId, user.RuneSerial));
        // The cast is needed because the level of a UnitReward is a short, and the two tuples must
        // have the same types.
        Assert.Equal((1, 1, (short)1), (new Item().Count, new EquipItem().Level, new UnitReward().Level));
        Assert.Equal((1, 1, 1, 1), (new Skill().Level, new AuctionItem().ItemCount, new AuctionHistory().ItemCount, new AuctionWithdrawResult().ItemCount));
        Assert.Equal((-1, true), (new ChattingSubscribeReq().PreferredLanguage, new MultiplayGameReadyComplete().FoundGameServer));
        var cash = new CashShopStatListResp();
        Assert.True(cash is { DiaShopOpened: true, AdvWingShopOpened: true, GoldShopOpened: true, PackageShopOpened: true });
        var shops = new ShopProductListResp();
        // The event shop is the one in this message that starts closed.
        Assert.True(shops is { PvPShopOpened: true, HeroShopOpened: true, GuildShopOpened: true, FriendShopOpened: true, EventShopOpened: false });
        var contents = new ContentsStatus();
        // The contents don't share one start value: auction and mythic hero treasures start open,
        // the other four closed.
        Assert.Equal((true, true, false, false, false, false),
            (contents.Auction, contents.TreasureMythicHero, contents.DeathMatch, contents.GuildBattle, contents.GuildOccupy, contents.GuildRaid));
    }

    [Fact]
    public void Credentials_stay_out_of_descriptions()
    {
        // Interpolation calls ToString on each message. The seven secrets all have the same text,
        // so one search covers them. A new message that carries a credential should be added here
        // with that text too.
        string texts = $"{new AuthReq { Id = "me", Secret = "token" }} {new AuthCheckReq { AuthToken = "token" }} {new AuthResp { AuthToken = "token" }}"
            + $"{new CouponUseReq { PimToken = "token" }} {new DeliveryReq { StampToken = "token" }} {new DeliveryResp { StampToken = "token" }} {new GMCheatStringReq { Cheat = "token" }}";
        // Makes sure that descriptions do show ordinary values; without this, empty ones would
        // pass as well.
        Assert.Contains("me", texts);
        // The search minds the case, so a property name such as AuthToken may appear, just not the
        // value.
        Assert.DoesNotContain("token", texts);
    }
}
