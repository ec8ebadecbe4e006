/*
 * Builds the feature logics and drives them through static multicast delegates. Create has to run
 * first: it makes the objects, hooks up their handlers through AbstractLogic.Setup and calls the
 * first round. Init, CleanUp and Update then reach the logics in that same order, while Destroy
 * walks the list itself. The delegates are static and emptied on a world reset; the repositories
 * belong to this object and last until CleanUp.
 */
using Host;
using Qel.Repositories;

namespace Qel.Logics;

public delegate void CallFunc1();
public delegate void CallFunc2(float deltaTime);

/// <summary>Makes the feature logics in their order and calls them in it.</summary>
public class Logic
{
    public static CallFunc1? CreateFunc;
    public static CallFunc1? InitFunc;
    public static CallFunc1? CleanUpFunc;
    public static CallFunc2? UpdateFunc;

    private readonly List<AbstractLogic> logics_ = [];
    private readonly Dictionary<Type, IRepository> repositories_ = [];
    private float startupTime_;

    static Logic() => World.OnReset(static () =>
    {
        CreateFunc = InitFunc = CleanUpFunc = null;
        UpdateFunc = null;
    });

    public void Create()
    {
        // The whole list is constructed before the first OnCreate runs, so a logic can reach the
        // instance of a later one there, but not in its constructor.
        logics_.AddRange(
        [
            new TimeEvent(), new User(), new Dungeon(), new Skill(), new OccupyPvP(), new Hero(), new Knightage(),
            new Mastery(), new Badge(), new Seal(), new Item(), new Chat(), new Battle(), new BattleRewardsSave(),
            new BattleArray(), new Achievement(), new Maze(), new Raid(), new DeathMatch(), new PubMission(), new Guild(),
            new Spirit(), new CompetitionPvP(), new Exchange(), new Filter(), new Relationship(), new Notification(),
            new ContinuousBattle(), new Friend(), new ContentsShop(), new Tutorial(), new Party(), new CashShop(),
            new Event(), new Banner(), new Content(), new GuildRaid(), new Multiplay(), new Arena(), new WorldRaid(),
            new Friendly(), new GuildWar(), new Account(), new Billing(), new PushNoti(), new Community(), new Promotion(),
            new PlayLog(), new Buff(),
        ]);
        logics_.ForEach(AbstractLogic.Setup);
        CreateFunc?.Invoke();
        // The first Update measures from here, so its step also holds the time spent waiting for
        // the first initialisation.
        startupTime_ = Clock.RealTime;
    }

    public void Init()
    {
        InitFunc?.Invoke();
        UILocalization.SetCultureInfo(UILocalization.Localize);
    }

    public void CleanUp()
    {
        // The handlers run under the Korean culture; the next Init puts the player's own back.
        UILocalization.SetCultureInfo(eLocalize.kor);
        CleanUpFunc?.Invoke();
        // Emptied after the handlers, so a repository that one of them asks for during the
        // clean-up doesn't survive it.
        repositories_.Clear();
    }

    /// <summary>The logics get the real time since the last call, whatever the frame time is.</summary>
    public void Update(float deltaTime)
    {
        float now = Clock.RealTime;
        UpdateFunc?.Invoke(now - startupTime_);
        startupTime_ = now;
    }

    public void Destroy() => logics_.ForEach(static logic => logic.OnDestroy());

    public T GetRepository<T>() where T : class, IRepository, new()
    {
        if (repositories_.TryGetValue(typeof(T), out var known)) return (T)known;
        var made = new T();
        repositories_[typeof(T)] = made;
        return made;
    }
}
