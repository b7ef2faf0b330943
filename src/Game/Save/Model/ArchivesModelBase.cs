using Newtonsoft.Json;

namespace Game.Save;

/// <summary>
/// A piece of saved state. The models of one feature form a tree, and every write anywhere in it marks the root dirty for the save pump.
/// Derive a partial class and declare partial properties; the generator writes the rest. A reference property is never null unless it is
/// declared nullable. Initializers are the values of a new model; a member missing from a stored text reads as zero, false or empty.
/// </summary>
public abstract class ArchivesModelBase : Subject
{
    [JsonProperty("isKelvoTreeRoot")]
    private readonly bool _isRoot;

    private ArchivesModelBase? _rootModel;
    private bool _dirty;

    protected ArchivesModelBase(bool isRoot = false, string? moduleName = null)
    {
        _isRoot = isRoot;
        if (isRoot)
        {
            Enter(moduleName, this);
            SetDirty();
        }
    }

    [JsonProperty(Order = 1)]
    public bool Dirty => _dirty;

    /// <summary>Whether the text held members that could not be read, so that only the text has them still.</summary>
    internal bool IsReadInPart { get; set; }

    public bool IsInKelvoTree => _rootModel != null;

    /// <summary>The place in the tree, such as "r_t_s_coin.Keys._kwdRealDic.1002"; null while detached.</summary>
    public string? KelvoTreePath { get; private set; }

    protected virtual IEnumerable<Child> Children => [];

    public bool IsRoot() => _isRoot;

    /// <summary>The value of a saved member, by its name in the code.</summary>
    public virtual object? ValueOf(string member) => member switch
    {
        nameof(_isRoot) => _isRoot,
        nameof(Dirty) => Dirty,
        _ => throw new ArgumentException($"{GetType().Name}.{member} is not saved."),
    };

    /// <summary>Call it on the root after changing a plain object in place: only properties and containers mark themselves.</summary>
    public void SetDirty() => _dirty = true;

    public void ClearDirty() => _dirty = false;

    public void JoinKelvoTree(string nodeInParent, ArchivesModelBase rootModel)
    {
        EnsureCanJoin();
        Enter(nodeInParent, rootModel);
        foreach (var child in Children)
        {
            child.Model?.JoinKelvoTree(PathOf(child.Segment), rootModel);
        }
    }

    public void RemoveKelvoTree()
    {
        if (!IsInKelvoTree)
        {
            return;
        }

        _rootModel = null;
        KelvoTreePath = null;
        Detach(ModelDataObserver.GetSingleton());
        foreach (var child in Children)
        {
            child.Model?.RemoveKelvoTree();
        }
    }

    /// <summary>Rebuilds the order of every list below this model after reading.</summary>
    public virtual void listMappingLoading()
    {
        foreach (var child in Children)
        {
            child.Model?.listMappingLoading();
        }
    }

    public void SendChangeMessage(string path, string variableType, int operate, string oldValue, string newValue)
    {
        if (IsInKelvoTree)
        {
            NotifyAll(path, variableType, operate, oldValue, newValue);
        }
    }

    /// <summary>What a saved text gave for a member, which is nothing when it lacks the member.</summary>
    protected static T Given<T>(object? value) => value == null ? default! : (T)value;

    protected string PathOf(string segment) => KelvoTreePath + KwdModelConstant.MODEL_PATH_SEPARATOR + segment;

    protected void SetValue<T>(ref T storage, T value)
    {
        storage = value;
        _rootModel?.SetDirty();
    }

    protected void SetChild<T>(ref T storage, T value, string property) where T : ArchivesModelBase?
    {
        ExchangeChild(storage, value, "", property);
        SetValue(ref storage, value);
    }

    /// <summary>Lets one value leave the tree and another take its place. A value that cannot join fails before anything changes.</summary>
    protected void ExchangeChild<TValue, TKey>(TValue? leaving, TValue? joining, string prefix, TKey key)
    {
        if (_rootModel == null || typeof(TValue).IsValueType)
        {
            return;
        }

        var oldModel = leaving as ArchivesModelBase;
        var newModel = joining as ArchivesModelBase;
        if (newModel == oldModel && newModel?.IsInKelvoTree == true)
        {
            return;
        }

        newModel?.EnsureCanJoin();
        oldModel?.RemoveKelvoTree();
        newModel?.JoinKelvoTree(PathOf(prefix + key), _rootModel);
    }

    protected void RemoveChildren()
    {
        if (!IsInKelvoTree)
        {
            return;
        }

        foreach (var child in Children)
        {
            child.Model?.RemoveKelvoTree();
        }
    }

    protected void MarkContainerDirty()
    {
        SetDirty();
        _rootModel?.SetDirty();
    }

    private void Enter(string? path, ArchivesModelBase rootModel)
    {
        _rootModel = rootModel;
        KelvoTreePath = path;
        Attach(ModelDataObserver.GetSingleton());
    }

    private void EnsureCanJoin()
    {
        if (_isRoot)
        {
            throw new InvalidOperationException(
                "The current instance is already the root node and cannot be added to other trees (tables).");
        }

        if (IsInKelvoTree)
        {
            throw new InvalidOperationException("The current object has been added to the tree node and cannot be referenced here.");
        }
    }

    protected readonly record struct Child(string Segment, ArchivesModelBase? Model);
}
