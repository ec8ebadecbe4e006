using TreeView;

namespace Client.Tests.Core;

public class CollectionTests : ClientWorld
{
    [Fact]
    public void Two_keys_lead_to_an_entry_until_the_second_is_given_away()
    {
        var map = new MultiKeyDictionary<int, string, char> { { 1, "one", 'a' }, { 2, 'b' } };
        map.Associate("uno", 1);
        Assert.Equal((false, 'a'), (map.ContainsKey("one"), map["uno"]));
        map.Associate("uno", 2);
        map.Remove(1);
        Assert.Equal('b', map["uno"]);
        Assert.Contains("'9'", Assert.Throws<KeyNotFoundException>(() => map.Associate("x", 9)).Message);
        Assert.Throws<KeyNotFoundException>(() => map.Remove("one"));
        map.Remove("uno");
        Assert.Equal(0, map.Count);
    }

    [Fact]
    public void Lists_forgive_what_is_missing()
    {
        List<int> list = [1, 2];
        list.CopyFromSafe(new List<int>());
        Assert.Equal([1, 2], list);
        list.Swap(-1, 9);
        list.Swap(0, 1);
        Assert.Equal([2, 1], list);
        list.CopyFromSafe(Enumerable.Empty<int>());
        Assert.Empty(list);
        Assert.Equal("Error: Out of range in swap (idx1: -1)", Assert.Single(Errors));
        int asked = 0;
        Assert.Equal(1, ((IEnumerable<int>)[1, 2, 3]).Find(_ => ++asked > 0));
        Assert.Equal((3, 0), (asked, list.AtIndex(0)));
    }

    [Fact]
    public void Priorities_stacks_and_trees_keep_their_order()
    {
        var queue = new MultiKeySortedDictionary<int, string>();
        queue.Add(5, "a");
        queue.Add(5, "b");
        queue.Add(2, "c");
        Assert.Equal((2, (2, "c")), (queue.Count, queue.GetFirst()));
        queue.Remove("c");
        Assert.Equal((5, "a"), queue.GetFirst());

        var stack = new ListStack<int>();
        for (int i = 1; i < 4; i++) stack.Push(i);
        Assert.True(stack.Pop(2));
        Assert.Equal([3, 1], stack.GetList());

        var root = new TreeNode<string>("root");
        root.AddChild("left").AddChild("leaf");
        root.AddChild("right");
        var seen = new List<string>();
        root.Traverse((string data) => { seen.Add(data); return data != "left"; });
        Assert.Equal(["root", "left", "right"], seen);

        QelTreeNode parent = new(0), first = new(1), second = new(2);
        first.Parent = parent;
        first.Parent = parent;
        second.Parent = parent;
        parent.AttachChildNode(first);
        Assert.Equal([second, first], parent.Childs!);
        first.Parent = null;
        Assert.Equal(1, parent.ChildCount);
    }
}
