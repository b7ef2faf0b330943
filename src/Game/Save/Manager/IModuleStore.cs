namespace Game.Save;

/// <summary>A singleton store that names its module; the archive manager finds and registers every such class by itself.</summary>
public interface IModuleStore : IStorage
{
    string ModuleName { get; }

    /// <summary>Reads the text for the <see cref="IStorage.OnDeserialization"/> that follows; any thread may call it.</summary>
    void ReadAhead(string data);
}
