namespace Game.Save;

/// <summary>
/// The base of a feature's store: a singleton that owns one saved module, named after <typeparamref name="TModel"/>.
/// Deriving from it is all it takes to be loaded at login and saved on every change.
/// </summary>
public abstract class ArchiveStore<TSelf, TModel> : SingletonObject<TSelf>, IChangeUser, IModuleStore
    where TSelf : ArchiveStore<TSelf, TModel>, new()
    where TModel : ArchivesModelBase, IArchiveRoot<TModel>
{
    private TModel? _data;

    /// <summary>The root model, replaced at every load. Until then it is a blank one that is never saved.</summary>
    public TModel Data => _data ??= TModel.CreateRoot();

    public bool IsLoaded { get; private set; }

    public string ModuleName => TModel.ModuleName;

    public virtual void Initialized() => Adopt(CreateData());

    public virtual void OnDeserialization(string data) => Adopt(ModulesAhead.Take<TModel>(data));

    public virtual void OnFinished()
    {
    }

    public virtual void OnFinishedAfter()
    {
    }

    public ArchivesModelBase? GetArchivesModelBase() => IsLoaded ? _data : null;

    public virtual void ChangeUser()
    {
    }

    /// <summary>The root of a new player.</summary>
    protected virtual TModel CreateData() => TModel.CreateRoot();

    /// <summary>Forgets the model, for stores that must read as blank between logout and the next load.</summary>
    protected void Unload()
    {
        _data = null;
        IsLoaded = false;
    }

    private void Adopt(TModel? root)
    {
        // A detached model would take every write without ever being saved.
        _data = root?.IsRoot() == true ? root : throw new InvalidDataException($"Module {ModuleName} needs a root model.");
        IsLoaded = true;
    }
}
