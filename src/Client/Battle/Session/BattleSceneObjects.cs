using Host;
using Qel.Shared;

/// <summary>What the battle scene holds for every kind of battle. They run in each frame in this order.</summary>
public static class BattleSceneObjects
{
    public static void Make()
    {
        Make<Qel.Scene.Battle>();
        MakeManagers();
        Make<BattleSceneCloser>();
        Make<AudioListenerUpdator>();
        Make<Rendering.TerrainChangeManager>();
        Make<Rendering.OcclusionObjectAgent>();
        bool isRaid = Qel.Logics.Dungeon.instance.BattleDungeonType
            is DungeonType.Raid or DungeonType.Raid_Solo or DungeonType.Guild_Raid or DungeonType.WorldRaid or DungeonType.Intro_Raid;
        // The raid's rig keeps the place of its template, which says from how far it circles the boss.
        if (isRaid) BuiltIn.Load<SceneObject>("Battle/RaidCameraRig")!.Copy();
        else ResourcesManager.LoadPrefab("Battle/CameraRig");
        Make<CutsceneCameraActorController>();
        Make<LeadingAct>();
        Make<DamagePlotter>();
        Make<BattleStateMessagePlotter>();
        Make<BattleSkillDescManager>();
        BattleOverlays.Make();
        MakeSurroundings(
            DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex)?.DungeonResources.Split('_')[0] ?? ""
        );
    }

    /// <summary>All that a battle needs which nobody watches.</summary>
    public static void MakeManagers()
    {
        Make<BattleHeroManager>();
        Make<BattleSpiritManager>();
        Make<BattleMonsterManager>();
        Make<BattleSummonManager>();
        Make<BattlePVPHeroManager>();
        Make<BattleObjectEventManager>();
        Make<BattleUltimateSkillController>();
        Make<SkillEventManager>();
        Make<QelProjectileManager>();
        Make<SkillActionDirector>();
        Make<GroundSkillObjectManager>();
    }

    private static void MakeSurroundings(string land)
    {
        var sounds = new SceneObject("surroundings");
        sounds.AddComponent<QelBGMAmbience>().soundName_ = land;
        sounds.AddComponent<QelEnvironmentSound>().footStepType_ = land switch
        {
            "meadow" => QelEnvironmentSound.FootStep.grass,
            "snow" => QelEnvironmentSound.FootStep.snow,
            _ => QelEnvironmentSound.FootStep.land,
        };
    }

    private static void Make<T>() where T : Component, new() => new SceneObject(typeof(T).Name).AddComponent<T>();
}
