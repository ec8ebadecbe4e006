using Host;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify.Lobby;
using Status = GuildWarFlag.eFlagStatus;

/// <summary>The map of the guild war: over each of the ten castles flies the flag of the guild that holds it, and burns when it is being
/// lost.</summary>
public class GuildWarFieldInfo : QelUIScenelet
{
    public const int CastleCount = 5;

    private const int Battle = 3; // the state of the war in which castles are lost
    private const int FirstLimit = 3129, SecondLimit = 3130, ThirdLimit = 3131;

    [Set] private Camera mainCamera_ = null!;

    /// <summary>Hold a place for the flag of each castle.</summary>
    [Set] private Transform allyFlag_ = null!, enemyFlag_ = null!;

    /// <summary>Templates for the high castle, the inner one and those at the front.</summary>
    [Set] private List<SceneObject> flags = [];

    /// <summary>Clouds over a side of which nothing is known yet.</summary>
    [Set] private List<SceneObject> clouds = [];
    [Set] private List<Texture> listFrame = [], listFrameDeco = [], listSymbol = [];
    [Set] private Texture? waveMaskTex;
    [Set] private float wavePower = 1;

    private readonly List<GuildWarFlag> allyFlags_ = [], enemyFlags_ = [];

    public Camera Camera => mainCamera_;

    private List<GuildWarFlag> FlagsOf(bool isAlly) => isAlly ? allyFlags_ : enemyFlags_;

    protected override void OnDestroyed() => GuildWarStateUpdate.UnRegist(OnRefresh);

    public void Init()
    {
        Release();
        if (flags.Count < 3) QelDebug.LogError("[[GuildWarFieldInfo]] Not linked Flags");
        else
        {
            Build(true, allyFlag_, Guild.instance.MyGuildRecord?.Image, Status.normal);
            Build(false, enemyFlag_, GuildWar.OpponentGuildInfo?.Image, GuildWar.IsMatched ? Status.normal : Status.disappear);
        }
        GuildWarStateUpdate.Regist(OnRefresh);
    }

    private void Build(bool isAlly, Transform side, int? emblem, Status unknown)
    {
        GuildImage image = default;
        image.SetGuildImage(emblem ?? 0);
        for (int i = 0; i < CastleCount; i++)
        {
            var place = side.GetChild(i);
            var castle = (CastleType)(i + 1);
            var made = flags[Math.Min(i, 2)].Copy(place.SceneObject);
            made.SetActive(true);
            FlagsOf(isAlly).Add(made.GetComponent<GuildWarFlag>()!);
            initFlag(isAlly, i, image, GuildWar.IsMatched ? CalcSpotStatus(isAlly, castle) : unknown);
            if (clouds.ElementAtOrDefault(isAlly ? 0 : 1) is { } cloud) cloud.SetActive(false);
            GuildwarFieldSpotMakeEvent.MakeSpot(place, isAlly, castle);
        }
    }

    /// <summary>How much of a castle's insignia is left says how it looks.</summary>
    public Status CalcSpotStatus(bool isAlly, CastleType castle)
    {
        GuildWar.GetSpotStatus(isAlly, castle, out int current, out int total);
        return StatusOf((float)current / total);
    }

    /// <param name="left">1 for all of the insignia; no number for a castle that nobody holds.</param>
    public static Status StatusOf(float left)
    {
        float first = Limit(FirstLimit), second = Limit(SecondLimit), third = Limit(ThirdLimit);
        if (left <= first && left > second) return Status.normal;
        if (left <= second && left > third) return Status.small_fire;
        return left >= third ? Status.fire : Status.normal;
    }

    private static float Limit(int row) => (float)GlobalTable.GetData(row).Value / 100;

    public void initFlag(bool isAlly, int index, GuildImage image, Status status)
    {
        if (FlagsOf(isAlly).ElementAtOrDefault(index) is not { } flag) return;
        // Each flag has a wind of its own.
        float speed = 0.6f + 0.4f * Dice.Value;
        flag.SetFlag(
            waveMaskTex,
            Of(listFrame, image.BackGroundType),
            Of(listFrameDeco, image.BackGroundType),
            Of(listSymbol, image.SymbolType),
            ColourOf(image.BackGroundColor),
            ColourOf(image.SymbolColor),
            index,
            wavePower,
            speed
        );
        flag.SetFlagStatus(status);
    }

    private static Texture? Of(List<Texture> pictures, int index) => pictures.ElementAtOrDefault(Math.Min(index, pictures.Count - 1));

    private static Color ColourOf(int index)
    {
        var palette = DesignConfig.PaletteColorConfig.Config.ColorInfos;
        return index < palette.Count ? palette[index] : Color.White;
    }

    public void SetFlag(bool isAlly, int index, Status status)
    {
        if (FlagsOf(isAlly).ElementAtOrDefault(index) is { } flag) flag.SetFlagStatus(status);
    }

    public void ShowFlagBorder(bool isAlly, bool isShow, int index)
    {
        if (FlagsOf(isAlly).ElementAtOrDefault(index) is { } flag) flag.ShowFlagBorder(isShow);
    }

    public void Release()
    {
        foreach (var flag in allyFlags_.Concat(enemyFlags_))
        {
            flag.SetFlagStatus(Status.disappear); // its fire belongs to a pool
            Destroy(flag.SceneObject);
        }
        allyFlags_.Clear();
        enemyFlags_.Clear();
        GuildWarStateUpdate.UnRegist(OnRefresh);
    }

    private void OnRefresh(IMessenger message)
    {
        if (message is not GuildWarStateUpdate || GuildWar.WarState != Battle) return;
        foreach (bool isAlly in (ReadOnlySpan<bool>)[true, false])
            for (int i = 0; i < CastleCount; i++)
                SetFlag(isAlly, i, GuildWar.IsMatched ? CalcSpotStatus(isAlly, (CastleType)(i + 1)) : Status.normal);
    }
}
