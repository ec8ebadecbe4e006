using System.Collections;
using System.Numerics;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;

// The map moves under the hand, and its castles open.
public partial class uGuildWar_Field
{
    private const int GuardsFirstText = 11429;
    private const float scrollMinValue_ = -0.6f, scrollMaxValue_ = 1.6f, Reach = 2.2f, BesidePanel = 0.432f;

    /// <summary>How far the view goes from a chosen castle to the middle of its side, as a share, to show its neighbours too.</summary>
    private const float Towards = 0.3f, MiddleOfSide = 10.5f;

    private readonly List<uGuildWarSpot> flagButton = [];
    private float scrollDensity;

    /// <summary>How far the map has left the hand's reach to show a castle beside the panel.</summary>
    private float beyond;

    private (CastleType Castle, bool IsAlly) shown;

    private static SGuildWarFieldView? GuildWarView => SGuildWarFieldView.instance;

    public void OnValueChange(Vector2 position, float density)
    {
        scrollObj.HorizontalPosition = density;
        OnValueChanged(position with { X = density });
    }

    public void OnValueChanged(Vector2 position)
    {
        var map = GuildWarView;
        if (map == null || map.Camera is not { } camera) return;
        camera.Transform.LocalPosition = camera.Transform.LocalPosition with { X = GetScrollPos(map, position.X) + beyond };
        scrollDensity = Math.Clamp(position.X, 0, 1);
    }

    public void OnCloseInfo()
    {
        entryInfo.ShowIf(false);
        infoCloseBtn_.SetActive(false);
        shown = default;
        flagButton.ForEach(Choose);
        if (GuildWarView != null) GuildWarView.AllFlagBorderOff();
        if (IsShow) StartTask(ComeBack());
    }

    /// <summary>Without a panel the map glides back into the hand's reach.</summary>
    private IEnumerator ComeBack()
    {
        const float Speed = 9, Near = 0.01f;
        while (shown == default && beyond != 0)
        {
            beyond = MathF.Abs(beyond) < Near ? 0 : beyond * MathF.Exp(-Speed * Clock.Delta);
            OnValueChanged(new(scrollDensity, 0));
            yield return null;
        }
    }

    private void Choose(uGuildWarSpot marker)
    {
        if (marker.Choose(shown.Castle, shown.IsAlly)) Approach(marker.Place);
    }

    /// <summary>Puts a castle and the next ones into the middle of the part that the panel leaves free.</summary>
    private void Approach(Transform? castle)
    {
        var camera = GuildWarView != null ? GuildWarView.Camera : Camera.Main;
        if (castle == null || camera == null) return;
        var eye = camera.Transform;
        var aim = castle.Position;
        aim.X = float.Lerp(aim.X, MathF.CopySign(MiddleOfSide, aim.X), Towards);
        float seen = camera.WorldToViewport(aim).X;
        eye.LocalPosition += Vector3.UnitX;
        float step = seen - camera.WorldToViewport(aim).X;
        eye.LocalPosition += Vector3.UnitX * ((seen - BesidePanel) / step - 1);
        if (GuildWarView != null) GoOnFrom(GuildWarView, eye.LocalPosition.X);
    }

    /// <summary>The next drag begins where the map stands.</summary>
    private void GoOnFrom(SGuildWarFieldView map, float place)
    {
        float share = (place / Reach - map.Min) / (map.Max - map.Min);
        float density = Math.Clamp(float.Lerp(scrollMinValue_, scrollMaxValue_, share), 0, 1);
        beyond = place - GetScrollPos(map, density);
        OnValueChange(default, density);
    }

    private static float GetScrollPos(SGuildWarFieldView map, float scrollValue) =>
        Reach * float.Lerp(map.Min, map.Max, Math.Clamp((scrollValue - scrollMinValue_) / (scrollMaxValue_ - scrollMinValue_), 0, 1));

    private void OnSpotUIMakeEvent(GuildwarFieldSpotMakeEvent message)
    {
        var marker = UIManager.CreateUIObject<uGuildWarSpot>(flagUiTrans)!;
        marker.Init(message.spotTrans!, message.castleType, message.isAlly);
        flagButton.Add(marker);
        Choose(marker);
    }

    private void OnEnterSpot(GuildwarFieldSpotEnterEvent message)
    {
        var (castle, isAlly) = (message.castleType, message.isAlly);
        if (!isAlly && !(GuildWar.IsWarTime && GuildWar.IsMatched)) return;
        if (GuildWar.IsWarTime) GuildWar.GetOnBattleUsers(isAlly, castle, () => ShowCastle(castle, isAlly));
        else ShowCastle(castle, isAlly);
    }

    private void ShowCastle(CastleType castle, bool isAlly)
    {
        if (this == null || !IsShow) return;
        entryInfo.Init(castle, isAlly);
        infoCloseBtn_.SetActive(true);
        shown = (castle, isAlly);
        foreach (var marker in flagButton)
        {
            marker.Refresh();
            Choose(marker);
        }
        if (GuildWarView == null) return;
        GuildWarView.AllFlagBorderOff();
        GuildWarView.ShowFlagBorder(isAlly, true, (int)castle - 1);
    }

    private static void OnEntrySlotAction(GuildWarEntrySlotAction message)
    {
        if (message.type_ == GuildWarEntrySlotAction.Type.ShowDetail)
            WarWindows.ShowMember(message.uID_, message.isAlly_);
        else if (message.type_ == GuildWarEntrySlotAction.Type.EnterBattle && GuildWar.FindMember(false, message.uID_) is { } foe)
            Attack(foe);
    }

    private static void Attack(GuildWar.MemberInfo foe)
    {
        if (
            foe.militaryType == MilitaryType.King
            && GuildWar.MembersAt(false, foe.Castle).Exists(guard => guard != foe && guard.insigniaCount > 0)
        )
            Dialog.Tell(GuardsFirstText);
        else if (GuildWar.Myinfo is null)
            Dialog.Note(WarTexts.NotAtWarText);
        else if (WarRules.Castle(foe.Castle) is { } castle)
        {
            GuildWar.SetBattleUser(foe);
            Dungeon.instance.SetDungeonReady(castle.BattleDungeon, false);
            WarWindows.Go(eMainViewType.BattleEntryView);
        }
    }
}
