/*
 * Builds a tree downwards: each node gets its parent and level when it is made, and AddChild makes
 * the nodes below. Searching and removing look at direct children only, while Traverse goes
 * through the whole branch, parents before children.
 */
namespace TreeView;

/// <summary>A value with others below it.</summary>
public class TreeNode<T>(T data, TreeNode<T>? parent = null)
{
    public delegate bool TraversalDataDelegate(T data);
    public delegate bool TraversalNodeDelegate(TreeNode<T> node);

    private readonly List<TreeNode<T>> _children = [];

    public T Data { get; } = data;
    public TreeNode<T>? Parent { get; } = parent;

    /// <summary>0 for a root.</summary>
    public int Level { get; } = parent is null ? 0 : parent.Level + 1;

    public int Count => _children.Count;
    public bool IsRoot => Parent is null;
    public bool IsLeaf => _children.Count == 0;

    public TreeNode<T> this[int key] => _children[key];

    public TreeNode<T> AddChild(T value)
    {
        var node = new TreeNode<T>(value, this);
        _children.Add(node);
        return node;
    }

    public bool HasChild(T data) => FindInChildren(data) is not null;

    /// <summary>
    /// Compares by the default equality of T and returns the first match, or null.
    /// </summary>
    public TreeNode<T>? FindInChildren(T data) => _children.Find(c => EqualityComparer<T>.Default.Equals(c.Data, data));

    /// <summary>
    /// Matches the node itself and not its data; false if it isn't a direct child.
    /// </summary>
    public bool RemoveChild(TreeNode<T> node) => _children.Remove(node);

    public void Clear() => _children.Clear();

    /// <summary>Visits this node, then those below. A handler that answers false skips what is below its node.</summary>
    public void Traverse(TraversalDataDelegate handler) => Traverse((TreeNode<T> node) => handler(node.Data));

    public void Traverse(TraversalNodeDelegate handler)
    {
        if (!handler(this)) return;
        // The handler may change the list. Children added meanwhile aren't visited, as count is
        // fixed at the start, and the current count keeps the index in range: if 3 children shrink
        // to 1, the loop ends after index 0.
        for (int i = 0, count = _children.Count; i < Math.Min(count, _children.Count); i++) _children[i].Traverse(handler);
    }
}
