/*
 * Sets up the stage for a spirit, then opens the window with the details and hands it the id from
 * a SpiritInfoProperty. The static OnExit stands apart from the view's own steps and chooses where
 * the player goes next.
 */
using System.Collections;
using Qel.Logics;
using Qel.Scene;

namespace Qel.View.Action;

/// <summary>The details of one of the player's spirits, who stands beside them.</summary>
public class SpiritInfo(ViewSystem viewSystem) : HeroStageView(viewSystem, eMainViewType.SpiritInfoView, eUIType.lobby_SpiritInfos)
{
    /// <summary>Whom the view shows.</summary>
    public record SpiritInfoProperty(long spiritId_)
    {
        public long SpiritId => spiritId_;
    }

    /// <summary>The back button of the details.</summary>
    public static void OnExit(bool isOpenDisassemble)
    {
        // Without a current scene and its view system there is nothing to change, so the button
        // does nothing.
        var scenes = SceneManager.instance;
        if (scenes == null || scenes.currentScene == null || scenes.currentScene.viewSystem is null) return;
        if (isOpenDisassemble) scenes.ChangeView(eMainViewType.TownView);
        else scenes.ChangePriviousView(null);
    }

    public override IEnumerator OnEnter(object? data)
    {
        yield return ShowStage();
        // Data that are missing or of another type give the id 0.
        yield return OpenAndWait<uSpiritInfos>(null, details => details.Init((data as SpiritInfoProperty)?.SpiritId ?? 0));
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterDivine");
        return base.OnEntered(data);
    }
}
