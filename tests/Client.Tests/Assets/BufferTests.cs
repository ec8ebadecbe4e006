/*
 * Tests how BufferExecutor lends vertex, index and mesh arrays from its pools. Allocate comes
 * first, yet nothing is lent until a StageBattleGame is in the GroupStart action, and Clear takes
 * everything back.
 */
using BattleSystem;
using Host;
using Pool;

namespace Client.Tests.Assets;

public class BufferTests : AssetWorld
{
    [Fact]
    public void Arrays_are_lent_while_a_group_is_fought_and_are_large_enough()
    {
        BufferExecutor.Allocate();
        Assert.Null(BufferExecutor.GetVertexBuffer(100));
        var fight = new SceneObject("fight").AddComponent<StageBattleGame>();
        fight.Machine.Current = new BattleSystem.Actions.Game.GroupStart();

        var lent = new HashSet<VertexPoolElement>();
        // The repeated 35 checks that an element still on loan is not lent a second time. An array
        // may be longer than asked, but never shorter.
        foreach (int count in (int[])[34, 35, 35, 100, 6000, 21400])
        {
            var vertices = BufferExecutor.GetVertexBuffer(count)!;
            Assert.True(vertices.Vertices_.Length >= count);
            Assert.True(lent.Add(vertices));
            Assert.True(BufferExecutor.GetIndexBuffer(count * 3)!.Indices_.Length >= count * 3);
        }
        // Too large a request gets null and not an array that is too short.
        Assert.Null(BufferExecutor.GetVertexBuffer(30_000));

        var effect = new SceneObject("xhit");
        effect.AddComponent<GlintLayer>().meshVertexCount = 60;
        BufferExecutor.BuildMeshEffect(effect);
        // Of six requests five get an element of their own; OfType leaves out a null.
        Assert.Equal(5, Enumerable.Range(0, 6).Select(static _ => BufferExecutor.GetMeshVertexBuffer(60)).OfType<MeshPoolElement>().Distinct().Count());
        BufferExecutor.Clear();
        Assert.All(lent, static e => Assert.Equal(PoolElement.State.UnUsed, e.state_));
    }
}
