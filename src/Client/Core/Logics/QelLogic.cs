/*
 * Connects the feature logics to the running game. OnStart makes them through Logic, the end of a
 * table patch initialises them, and from then on OnFrame updates them. Each authentication or
 * reconnection starts GetUserInfo, which fetches the player's data anew. Other code gets at
 * repositories and at data loaded on demand through the static methods, which allow for a host
 * that doesn't exist.
 */
using System.Collections;
using Host;
using Qel;
using Qel.Flags.Logic;
using Qel.Logics;
using QelMessenger;
using QelNotify.Login;
using IRepository = Qel.Repositories.IRepository;

/// <summary>Hosts the feature logics and fetches the player's data.</summary>
public partial class QelLogic : QelSingleton<QelLogic>
{
    private const float LogicDataTime = 30;

    /// <summary>
    /// Null until OnStart, although messages are already heard from OnCreated on; hence the null
    /// checks at its uses.
    /// </summary>
    private Logic? logic_;
    private (eDataType Data, Action Request)[] requestFuncs_ = [];
    private bool isInited;

    protected override void OnCreated()
    {
        base.OnCreated();
        EndTablePatch.Regist(OnEndTablePatch);
        CompleteAuth.Regist(OnAuthenticated);
        CompleteReconnect.Regist(OnAuthenticated);
    }

    protected override void OnStart()
    {
        logic_ = new Logic();
        logic_.Create();
        // Pairs each kind of data with the request that fetches it. A kind missing here is never
        // requested by RequestLogicDatas.
        requestFuncs_ =
        [
            (eDataType.BattleArray, BattleArray.RequestBattleArrayInfo),
            (eDataType.Mastery, Mastery.RequestMasterySkills),
            (eDataType.DungeonRecords, Dungeon.RequestDungeonRecords),
            (eDataType.ChapterRecords, Dungeon.RequestChapterRecords),
            (eDataType.AuctionMyList, Exchange.RequestAuctionMyList),
            (eDataType.TreasureList, DrawingManager.RequestDrawingReady),
            (eDataType.CatalogHero, Hero.RequestCatalogHero),
        ];
    }

    protected override void OnFrame()
    {
        // Logics aren't updated before the tables have been read once. The 0 has no effect, as
        // Logic measures the time itself.
        if (isInited && !World.Quitting) logic_?.Update(0);
    }

    protected override void OnDestroyed()
    {
        EndTablePatch.UnRegist(OnEndTablePatch);
        CompleteAuth.UnRegist(OnAuthenticated);
        CompleteReconnect.UnRegist(OnAuthenticated);
        logic_?.Destroy();
        base.OnDestroyed();
    }

    public void Init()
    {
        logic_?.Init();
        isInited = true;
    }

    public void CleanUp()
    {
        logic_?.CleanUp();
        UserData = eUserData.none;
    }

    public T? GetRepository<T>() where T : class, IRepository, new() => logic_?.GetRepository<T>();

    public static T? Repository<T>() where T : class, IRepository, new()
    {
        var host = instance;
        return host == null ? null : host.GetRepository<T>();
    }

    /// <summary>Fetches what is missing of the given data and waits for it. If it doesn't come, a player in the lobby is taken to the
    /// town.</summary>
    public static IEnumerator CoRequestLogicDatas(eDataType dataType)
    {
        RequestLogicDatas(dataType);
        yield return ProtocolLobby.WaitFor($"Player data ({dataType})", LogicDataTime, () => ReceiveLogicData.IsReceived(dataType));
        yield return null;
    }

    /// <summary>
    /// The argument may combine several kinds. For BattleArray and Mastery together, with
    /// BattleArray already received, only the Mastery request is sent.
    /// </summary>
    private static void RequestLogicDatas(eDataType dataType)
    {
        var host = instance;
        if (host == null) return;
        foreach (var (data, request) in host.requestFuncs_)
            if (dataType.HasFlag(data) && !ReceiveLogicData.IsReceived(data)) request();
    }

    private void OnEndTablePatch(IMessenger message)
    {
        if (message is not EndTablePatch patch) return;
        if (patch.LoadFormFile)
        {
            // The texts and the word list are loaded before Init, so the logics find them ready in
            // OnInit.
            StringTable.LoadStringTable();
            var words = SlangManager.instance;
            if (words != null) words.Load();
        }
        Init();
    }

    private void OnAuthenticated(IMessenger message)
    {
        // Serves both messages, so a reconnection also downloads everything again.
        if (AuthNetwork.Authenticated) Halvex.Coroutine.Start(GetUserInfo);
    }
}
