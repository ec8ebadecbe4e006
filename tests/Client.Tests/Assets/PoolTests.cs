/*
 * Checks the pools that hand out objects and take them back: managers with a pool for each key,
 * the effects behind PoolAgent, the battle pieces of PoolSystem and the plain SimplePool. The
 * constructor initializes the pool agent and adds a TestManager, which makes its objects on the
 * spot instead of loading them. Tests that depend on delays add a QelTime to the world. Several
 * checks give an object back and take it again, to show that nothing from its earlier use still
 * acts on it.
 */
using System.Numerics;
using Host;
using Pool;
using Qel;

namespace Client.Tests.Assets;

public class PoolTests : AssetWorld
{
    private readonly TestManager manager;

    public PoolTests()
    {
        GameStart.Define();
        manager = new SceneObject("manager").AddComponent<TestManager>();
        Assert.True(PoolAgent.Initialize());
    }

    public sealed class TestObject : ZOR<int>;

    /// <summary>Makes its objects from nothing; key 0 has no template.</summary>
    private sealed class TestManager : ZORManager<TestManager, int>
    {
        /// <summary>
        /// Counts the calls for a new object; one that is used again does not raise it.
        /// </summary>
        public int Made;

        public TestObject Take(int key)
        {
            TestObject? taken = null;
            // This relies on LoadPrefab calling back at once, so taken is set before the return.
            // It stays null for a key without a template.
            DequeueObject<TestObject>(key, o => taken = o);
            return taken!;
        }

        public List<(ZOR<int>, bool)> TakeAllBack()
        {
            var seen = new List<(ZOR<int>, bool)>();
            // The flag tells whether the object was still in use when it was taken back.
            EnqueueAll((o, live) => seen.Add((o, live)));
            return seen;
        }

        public void Empty() => ReleaseManager();

        protected override void LoadPrefab(string prefabName, Action<SceneObject?>? callback)
        {
            Made++;
            callback!(prefabName == "0" ? null : new SceneObject(prefabName));
        }
    }

    [Fact]
    public void Objects_come_back_to_their_key_and_the_last_is_used_first()
    {
        var first = manager.Take(7);
        var second = manager.Take(7);
        var id = first.guid_;
        Assert.False(first.gameObject.ActiveSelf);
        manager.EnqueueObject(first);
        manager.EnqueueObject(second);
        // A second return must not count, or the two takes below could both give out this object.
        manager.EnqueueObject(second);
        Assert.Equal([second, first], new[] { manager.Take(7), manager.Take(7) });
        // Each use gets a new guid, so an id kept from an earlier use no longer fits.
        Assert.NotEqual(id, first.guid_);
        Assert.Equal(2, manager.Made);

        manager.EnqueueObject(first, 0);
        manager.EnqueueObject(first, 0.1f);
        new SceneObject("time").AddComponent<QelTime>();
        // Even with a delay of 0 the object is still in use until frames have passed; its guid is
        // cleared when it goes back.
        Assert.NotEqual(default, first.guid_);
        StepUntil(() => first.guid_ == default);

        Assert.Equal([(first, false), (second, true)], manager.TakeAllBack());
        // A removed object no longer belongs to the manager: it is not given out again, and
        // emptying the manager leaves it undestroyed.
        manager.RemoveObject(first);
        Assert.Equal(second, manager.Take(7));
        Assert.Null(manager.Take(0));
        Assert.Contains(Errors, static e => e.Contains("'0'"));
        manager.Empty();
        // Destruction shows after a step, not within the call.
        Step();
        Assert.True(second.Destroyed);
        Assert.False(first.Destroyed);
    }

    [Fact]
    public void Effects_are_registered_when_first_needed_and_return_after_their_time()
    {
        new SceneObject("time").AddComponent<QelTime>();
        var hit = PoolAgent.Spawn(PoolItem.Type.Effect, "effect/hit_fire", false)!;
        Assert.Equal(("hit_fire", true), (hit.Name, hit.SceneObject.ActiveInHierarchy));
        PoolHelper.SetWillDespawn(hit.SceneObject, 0.5f);
        Step(20);
        Assert.True(hit.SceneObject.ActiveInHierarchy);
        StepUntil(() => !hit.SceneObject.ActiveInHierarchy);
        Assert.Same(hit, PoolAgent.Spawn(PoolItem.Type.Effect, "effect/hit_fire", false));
        Step(50);
        Assert.True(hit.SceneObject.ActiveInHierarchy); // the time that was set belonged to the first use

        // The delayed return is overtaken by one at once. When the object is spawned again, the
        // 0.1 left over from before must not switch it off.
        PoolAgent.Despawn(PoolItem.Type.Effect, hit, 0.1f);
        PoolAgent.Despawn(hit, false);
        PoolAgent.Spawn(PoolItem.Type.Effect, "effect/hit_fire", false);
        Step(10);
        Assert.True(hit.SceneObject.ActiveInHierarchy);

        PoolAgent.Clear();
        // Clearing an empty pool does no harm, and the next spawn registers the effect anew.
        PoolAgent.Clear();
        Step();
        Assert.True(hit.Destroyed);
        Assert.NotNull(PoolAgent.Spawn(PoolItem.Type.Effect, "effect/hit_fire", false));
        Assert.Empty(Errors);
        Assert.Null(PoolAgent.Spawn(PoolItem.Type.Effect, "", false));
    }

    /// <summary>
    /// An effect 0.1 s later and 0.3 away is suppressed, while 0.6 away or 0.3 s later it shows.
    /// The limits lie between these values.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0.3f, true)]
    [InlineData(0.1f, 0.6f, false)]
    [InlineData(0.3f, 0, false)]
    public void The_same_effect_in_the_same_place_shows_once(float later, float away, bool suppressed)
    {
        Assert.NotNull(PoolAgent.Spawn(PoolItem.Type.Effect, "effect/hit", Vector3.Zero, true));
        Step(1, later);
        // A suppressed spawn returns null, so callers have to be ready for that.
        Assert.Equal(suppressed, PoolAgent.Spawn(PoolItem.Type.Effect, "effect/hit", new(away, 0, 0), true) == null);
    }

    [Fact]
    public void What_a_battle_needs_is_made_in_advance()
    {
        PoolAgent.AddPreloadList("hit");
        PoolAgent.PreloadAllEffect();
        PoolAgent.PreloadProjectile(["fire_ball", "arrow", "strange"]);
        var projectiles = PoolAgent.GetPool(PoolItem.Type.Projectile)!;
        StepUntil(() => projectiles.Templates.Count == 3);
        // How many are made depends on the name: two fire balls, three arrows and one of a name
        // that is not known.
        Assert.Equal([2, 3, 1], new[] { "fire_ball", "arrow", "strange" }.Select(n => projectiles.Find(n)!.TotalCount));
        Assert.Equal(4, PoolAgent.GetPool(PoolItem.Type.Effect)!.Find("hit_dark")!.TotalCount);
        PoolAgent.PreloadLobbyEffect();
        Assert.NotNull(PoolAgent.GetPool(PoolItem.Type.UI)!.Find("xlobby_bg_1"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Pieces_of_the_battle_screen_wait_hidden_under_the_pool()
    {
        var system = PoolSystem.Create(null);
        bool ready = false;
        system.Regist("glint/piece", 2, () => ready = true);
        StepUntil(() => ready);
        var parent = new SceneObject("parent").Transform;
        // Two pieces were made in advance and three are taken, so the pool has to make another on
        // demand.
        var pieces = Enumerable.Range(0, 3).Select(_ => system.Pop("glint/piece", parent)!).ToArray();
        Assert.Equal(3, pieces.Distinct().Count());
        Assert.Empty(Errors);
        Assert.True(system.Push(pieces[0]));
        Assert.False(pieces[0].ActiveInHierarchy);
        // A piece that is already back is turned down, so it can not lie in the pool twice.
        Assert.False(system.Push(pieces[0]));
        system.SetWillPush(pieces[1], 0.5f);
        StepUntil(() => !pieces[1].ActiveInHierarchy);
        PoolSystem.DestroyAll();
        // A piece still out when the pools are destroyed can be given back, but it ends destroyed
        // instead of waiting for its next use.
        Assert.True(system.Push(pieces[2]));
        Step();
        Assert.True(pieces[2].Destroyed);
    }

    [Fact]
    public void Plain_objects_are_used_again()
    {
        var pool = new SimplePool<object>();
        for (int i = 0; i < 17; i++) pool.GetObject();
        // Each return changes the set of active objects while the pool is going through it, which
        // has to work for all 17.
        pool.ForeachActiveObjects(pool.ReturnObject);
        Assert.Equal((17, 0), (pool.Pool.Count, pool.GetActiveCount()));
    }

    [Fact]
    public void After_the_first_round_nothing_is_allocated()
    {
        const int Count = 10_000;
        new SceneObject("time").AddComponent<QelTime>();
        var glints = new SceneObject("glints").AddComponent<GlintManager>();
        var objects = new TestObject[Count];
        var effects = new Glint[Count];
        int next = 0;
        // The delegate is made once out here, as a new one for each object would itself be an
        // allocation. It shares the variable next with the loop in Round.
        Action<TestObject> take = o => objects[next] = o;

        // The first rounds let the pools grow to their full size; the round after them is the one
        // measured.
        Round();
        Round();
        Allocations.AssertNone(Round);

        void Round()
        {
            for (next = 0; next < Count; next++)
            {
                // The keys run from 1 to 10 and leave out 0, which has no template.
                manager.DequeueObject(next % 10 + 1, take);
                // Each effect gets its own place, since the same one in the same place would be
                // suppressed and return null.
                effects[next] = glints.SpawnEffectToPosition("effect/hit", new(next, 0, 0), 1, null)!;
            }
            // Objects go back after all have been taken, so each round needs the full 10,000 at
            // once.
            for (int i = 0; i < Count; i++)
            {
                manager.EnqueueObject(objects[i]);
                effects[i].DeActive(true);
            }
        }
    }
}
