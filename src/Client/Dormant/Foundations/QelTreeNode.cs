/// <summary>A node that can be moved within its tree.</summary>
public class QelTreeNode(object? value)
{
    private QelTreeNode? parent_;
    private List<QelTreeNode>? childs_;

    public QelTreeNode? Parent { get => parent_; set => SetParentNode(value); }

    /// <summary>Missing until the first child comes.</summary>
    public List<QelTreeNode>? Childs => childs_;

    public object? Value { get; } = value;

    public int ChildCount => childs_?.Count ?? 0;

    public void SetParentNode(QelTreeNode? parent)
    {
        if (parent == parent_) return;
        if (parent is null)
        {
            parent_!.childs_!.Remove(this);
            parent_ = null;
        }
        else
        {
            parent.AttachChildNode(this);
        }
    }

    /// <summary>A node that is a child already goes to the end.</summary>
    public void AttachChildNode(QelTreeNode child)
    {
        child.parent_?.childs_!.Remove(child);
        child.parent_ = this;
        (childs_ ??= []).Add(child);
    }

    public void SetAsLastSibling() => parent_?.AttachChildNode(this);
}
