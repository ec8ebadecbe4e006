using System.Collections;
using Qel.GameTrigger;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>Which tutorials are due. The server keeps how far the player is in each, and packs of scripted scenes play them.</summary>
public partial class Tutorial : BaseLogic<Tutorial>
{
    private const int NoCondition = -1;
    private const float LoadTime = 30;

    private readonly Dictionary<TutorialType, int> tutorialStep_ = [];
    private readonly List<TutorialType> tutorialPlayList_ = [];

    /// <summary>The last check has started a tutorial.</summary>
    public bool IsTutorial { get; private set; }

    /// <summary>The last check has started one that the player must do.</summary>
    public bool IsForceTutorial { get; private set; }

    /// <summary>The lessons whose first light the player has followed since he logged in.</summary>
    public HashSet<(string Pack, int Trigger)> FollowedLessons { get; } = [];

    /// <summary>The lesson that leads the player: from its first light to its end, or until he is back in the town.</summary>
    public GameTriggerPack? Leading { private get; set; }

    public bool IsLed => Leading != null && GameTriggerManager.Instance.GetGameTrigger(Leading.Name) == Leading;

    public override void OnCleanUp()
    {
        FollowedLessons.Clear();
        tutorialStep_.Clear();
        tutorialPlayList_.Clear();
    }

    public int GetStep(TutorialType type)
    {
        tutorialStep_.TryAdd(type, 0);
        return tutorialStep_[type];
    }

    public void SetStep(TutorialType type, int step) => tutorialStep_[type] = step;

    /// <summary>Starts what is due. Each started tutorial calls back as soon as it plays; without any nobody does.</summary>
    public bool CheckTutorial(Action? callback)
    {
        GameTriggerManager.Instance.Release();
        tutorialPlayList_.Clear();

        var mandatory = CurrentMandatory();
        var due = TutorialAdminTable
            .table_.Values.Where(static row => !row.TutorialCheck)
            .Prepend(mandatory)
            .OfType<TutorialAdminTable>()
            .Where(IsDue)
            .ToList();
        foreach (var row in due)
        {
            if (!tutorialPlayList_.Contains(row.eTutorialType)) tutorialPlayList_.Add(row.eTutorialType);
            CoroutineSystem.Play(PlayTutorial(row.ConnectTrigger, callback));
        }
        if (due.Count > 0)
            CheckConnectionCoroutine.Start(ProtocolLobby.RequestTutorialStart,
                due.ConvertAll(static row => new TutorialStep { TutorialType = row.TutorialType, Step = row.TutorialStep }));
        IsForceTutorial = due.Exists(static row => row.TutorialCheck);
        return IsTutorial = due.Count > 0;
    }

    /// <summary>The first mandatory one after the last that is over.</summary>
    private TutorialAdminTable? CurrentMandatory() =>
        TutorialAdminTable.table_.Values.Where(static row => row.TutorialCheck).OrderByDescending(static row => row.Index)
            .TakeWhile(row => !IsPassed(row)).LastOrDefault();

    private bool IsPassed(TutorialAdminTable row) => GetStep(row.eTutorialType) > row.TutorialStep;

    private bool IsDue(TutorialAdminTable row) => !IsPassed(row)
        && (row.TutorialCondition == NoCondition || Dungeon.instance.GetDungeonRecord(row.TutorialCondition) is { Clearance: >= 1 });

    /// <summary>Loads a pack and starts it. One that doesn't come is given up, so that the game goes on.</summary>
    public static IEnumerator PlayTutorial(string name, Action? callback)
    {
        var triggers = GameTriggerManager.Instance;
        if (triggers != null)
        {
            bool loaded = false, failed = false;
            UIBlocking.On(false);
            try
            {
                CoroutineSystem.Play(triggers, Load(triggers));
                yield return Steps.WaitFor($"The tutorial '{name}'", LoadTime, () => loaded || failed);
            }
            finally { UIBlocking.Off(); }
            if (loaded)
            {
                triggers.StartGameTrigger(name);
                TutorialEventNotify.TempInstance.notify_ = TutorialEventNotify.eNotify.TutorialStart;
                TutorialEventNotify.TempInstance.BroadCast();
            }

            IEnumerator Load(GameTriggerManager manager)
            {
                yield return Steps.Guard(manager.LoadGameTrigger(name, DungeonType.Intro), e =>
                {
                    Host.Log.Exception(e);
                    failed = true;
                });
                loaded = !failed;
            }
        }
        callback?.Invoke();
    }

    public bool IsRunning(TutorialType type)
    {
        var triggers = GameTriggerManager.Instance;
        int step = GetStep(type);
        return TutorialAdminTable.table_.Values.FirstOrDefault(row => row.eTutorialType == type && row.TutorialStep == step) is { } running
            && triggers.GetGameTrigger(running.ConnectTrigger.ToLowerInvariant()) != null;
    }

    /// <summary>The player has begun the last step of each.</summary>
    public bool IsTutorialEnd() => TutorialAdminTable.table_.Values.All(row => GetStep(row.eTutorialType) >= row.TutorialStep);

    public bool IsExistPlayList(TutorialType type) => tutorialPlayList_.Contains(type);
}
