using Host;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>Where the player stands on the ladder that hero summons climb.</summary>
internal static class MileageLadder
{
    /// <summary>The mileage at which each step is reached.</summary>
    public static List<int> Steps => Loaded.MileageList;

    public static List<Qel.Objects.Item.ItemInfo> Rewards => Loaded.MileageRewardInfo;
    public static int Mileage => Qel.Logics.User.instance.HeroMileage;

    /// <summary>Which is also the index of the next step.</summary>
    public static int Claimed => Qel.Logics.User.instance.HeroMileageReward;

    private static DrawingManager Loaded
    {
        get
        {
            if (DrawingManager.instance!.MileageList.Count == 0) DrawingManager.instance.InitData();
            return DrawingManager.instance;
        }
    }

    public static int StartOf(int step) => step == 0 ? 0 : Steps[step - 1];
    public static int GetNeedMileageToNextStep(int step) => Steps[step] - StartOf(step);
    public static bool IsReached(int step) => Mileage >= Steps[step];

    /// <summary>A tap on a step claims it when its turn has come, and otherwise tells about its reward.</summary>
    public static void OnReward(int step)
    {
        if (step != Claimed || !IsReached(step)) ItemHelper.OnItemTooltip(Rewards[step].ItemTable!.Index, false);
        else Qel.ClientCoroutine.Start(ProtocolLobby.OnHeroMileageReward, (sbyte)(step + 1), (Action)(static () =>
        {
            Dialog.Note(Texts.SentByMail);
            RefreshRewardMileage.TempInstance.BroadCast();
        }));
    }
}
