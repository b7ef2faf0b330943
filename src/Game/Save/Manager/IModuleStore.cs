namespace Game.Save;

/// <summary>A singleton store that names its module; the archive manager finds and registers every such class by itself.</summary>
public interface IModuleStore : IStorage
{
    string ModuleName { get; }
}
