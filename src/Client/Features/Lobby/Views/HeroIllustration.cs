using System.Collections;
using System.Numerics;
using BundleSystem;
using Host;
using Qel.Scene;
using QelNotify.Battle;
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;
using HeroInfoProperty = Qel.View.Action.HeroBook.HeroInfoProperty;

namespace Qel.View.Action;

/// <summary>The large picture of a hero.</summary>
public class HeroIllustration : LobbyView
{
    private const int AnyHero = 1, AnySkin = 11, NoGear = -1;

    public HeroIllustration(ViewSystem viewSystem) : base(viewSystem, eMainViewType.HeroIllustrationView, eUIType.lobby_HeroIllustration) =>
        renderType = ZoneType.Hero;

    public override IEnumerator OnEnter(object? data)
    {
        if (data is not HeroInfoProperty shown)
        {
            QelDebug.LogError("HeroIllustration - HeroInfoProperty is null !!!");
            shown = new(AnyHero, NoGear) { skinIndex_ = AnySkin };
        }
        var skin = UnitSkinTable.GetData(shown.skinIndex_);
        var loads = QelAsync.Pop(3);
        var (picture, window, place) = (loads[0], loads[1], loads[2]);
        qelResource.LoadAssetAsync($"hero_images/{skin.Icon}/dialogue", picture);
        UIManager.OpenUI(Window, window);
        qelResource.LoadAssetAsync($"{ResourcesManager.GetCharacterBundlePath(skin.Model)}/{skin.Icon}", place);
        while (!QelAsync.IsCompleteAll(loads)) yield return null;

        var texture = (picture.obj as Asset)?.obj as Texture;
        var config = (place.obj as Asset)?.obj as SkillIllustrationConfig;
        var opened = window.obj as uHeroIllustration;
        QelAsync.PushAll(loads);
        uUserBaseInfo.Change(eInfoType.None);
        if (opened == null || texture == null)
        {
            // Otherwise only its own button closes it.
            if (opened != null) UIManager.CloseUI(Window);
            SceneManager.LeaveToTown();
            yield break;
        }
        var origin = config?.GetLobbyPos() ?? Vector2.Zero;
        opened.Init(shown, HeroHomes.Poster(shown.unitIndex_, skin.Index) ?? texture.ToSprite());
        opened.SetConfig(origin.X, origin.Y, config?.GetLobbyScale() ?? 1);
    }

    public override IEnumerator OnEntered(object? data)
    {
        PlayLobbyMusic();
        BGM_Play.Play();
        yield break;
    }

    public override void OnExit() => StopAmbienceUnlessInTown();
}
