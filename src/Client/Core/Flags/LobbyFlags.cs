using Qel.Shared;

namespace Qel.Flags;

/// <summary>The entries of the town's menu that have a badge.</summary>
public class LobbyNavigationPoint : TFlag<LobbyNavigationPoint>
{
    public readonly List<eNavigationPoint> pointTypeList = [];
    public readonly List<int> newHeroList = [];
    public uint dirty;

    public override int On()
    {
        dirty++;
        return base.On();
    }

    public override int Off()
    {
        dirty = 0;
        pointTypeList.Clear();
        newHeroList.Clear();
        return base.Off();
    }
}

/// <summary>Quests that have moved on since the player was last told.</summary>
public class QuestProgressUpdate : TFlag<QuestProgressUpdate>
{
    public List<QuestProgressUpdated>? updateList;
}

/// <summary>The screen of a content shall open after the next change of view.</summary>
public class RequestOpenContent : TFlag<RequestOpenContent>
{
    public eContentType contentType { get; private set; }
    public object? Param { get; private set; }

    public static void On(eContentType requestContent, object? param)
    {
        Instance.contentType = requestContent;
        Instance.Param = param;
        if (requestContent != eContentType.Max) Instance.On();
    }

    public override int Off()
    {
        Forget();
        return base.Off();
    }

    public override void Reset()
    {
        Forget();
        base.Reset();
    }

    private void Forget()
    {
        contentType = eContentType.Max;
        Param = null;
    }
}

public class RewardAlramPopup : TFlag<RewardAlramPopup>
{
    public eNavigationPoint pointType_ = eNavigationPoint.Max;
}
