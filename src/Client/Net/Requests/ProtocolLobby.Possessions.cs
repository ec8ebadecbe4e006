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
        Read(task, static (UserInfoResp answer) => answer.User, Logics.User.instance.SetUserInfo);

        yield return Send<HeroListResp>(task, new HeroListReq(), Block.None);
        Read(task, static (HeroListResp answer) => answer.Heroes, Logics.Hero.instance.SetHeroes);

        yield return Send<SpiritListResp>(task, new SpiritListReq(), Block.None);
        Read(task, static (SpiritListResp answer) => answer.Spirits, Logics.Spirit.instance.SetSpirits);

        yield return Send<ItemInventoryListResp>(task, new ItemInventoryListReq(), Block.None);
        Read(task, static (ItemInventoryListResp answer) => answer.ItemList, Logics.Item.instance.SetItems);

        yield return Send<EquipItemInventoryListResp>(task, new EquipItemInventoryListReq(), Block.None);
        Read(task, static (EquipItemInventoryListResp answer) => answer.Gears, Logics.Item.instance.SetEquipItems);
    }

    /// <summary>The player hasn't asked for it. If it fails, what was known before stays.</summary>
    private static void Read<TAnswer, TOwned>(Coroutine task, Func<TAnswer, TOwned?> ownedOf, Action<TOwned> use)
        where TAnswer : Response
        where TOwned : class
    {
        var answer = Take<TAnswer>(task, Block.None);
        if (answer is not { Result: true }) Explain(answer, ShownMessages.Count, quietly: true);
        else if (ownedOf(answer) is { } owned) use(owned);
    }
}
