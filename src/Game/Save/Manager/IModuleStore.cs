namespace Game.Save;

/// <summary>What the archive manager asks of every <see cref="ArchiveStore{TSelf, TModel}"/>, whatever it holds.</summary>
public interface IModuleStore : IStorage
{
    string ModuleName { get; }
}
