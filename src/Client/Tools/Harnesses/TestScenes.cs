using Host;

/// <summary>Starts the game in a developer's scene instead of at the title.</summary>
public static class TestScenes
{
    /// <returns>Nothing if no scene has that name.</returns>
    public static Action? Find(string name) => name switch
    {
        "battle" => static () => Run(static tools =>
        {
            tools.AddComponent<SkillGizmoManager>();
            tools.AddComponent<SkillTest.ForTheParty>();
        }),
        "map" => static () => Run(static tools => tools.AddComponent<TestMapSystem.Opener>()),
        _ => null,
    };

    private static void Run(Action<SceneObject> equip)
    {
        GameStart.Define();
        Scenes.Define(nameof(TestScenes), () =>
        {
            LastingObjects.Make();
            var tools = new SceneObject(nameof(TestScenes));
            tools.Persist();
            tools.AddComponent<BattleTestScene>();
            equip(tools);
        });
        Scenes.Load(nameof(TestScenes));
    }
}
