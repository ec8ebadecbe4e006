using System.Collections;
using Halvex;
using Qel.Shared;
using Logics = Qel.Logics;

public static partial class ProtocolLobby
{
    /// <summary>
    /// Reads anew what the player owns. A link that broke may have taken an answer with it, and what that had granted is known
    /// only to the server.
    /// </summary>
    public static IEnumerator Possessions(Coroutine task)
    {
        yield return Send<UserInfoResp>(task, new UserInfoReq(), Block.None);
        if (Receive<UserInfoResp>(task, Block.None, quietly: true) is { Result: true, User: { } user }) Logics.User.instance.SetUserInfo(user);

        yield return Send<HeroListResp>(task, new HeroListReq(), Block.None);
        if (Receive<HeroListResp>(task, Block.None, quietly: true) is { Result: true, Heroes: { } heroes }) Logics.Hero.instance.SetHeroes(heroes);

        yield return Send<SpiritListResp>(task, new SpiritListReq(), Block.None);
        if (Receive<SpiritListResp>(task, Block.None, quietly: true) is { Result: true, Spirits: { } spirits })
            Logics.Spirit.instance.SetSpirits(spirits);

        yield return Send<ItemInventoryListResp>(task, new ItemInventoryListReq(), Block.None);
        if (Receive<ItemInventoryListResp>(task, Block.None, quietly: true) is { Result: true, ItemList: { } items })
            Logics.Item.instance.SetItems(items);

        yield return Send<EquipItemInventoryListResp>(task, new EquipItemInventoryListReq(), Block.None);
        if (Receive<EquipItemInventoryListResp>(task, Block.None, quietly: true) is { Result: true, Gears: { } pieces })
            Logics.Item.instance.SetEquipItems(pieces);
    }
}
