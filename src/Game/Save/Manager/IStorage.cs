namespace Game.Save;

/// <summary>The owner of one module of the save bundle. Most stores derive from <see cref="ArchiveStore{TSelf, TModel}"/>.</summary>
public interface IStorage
{
    /// <summary>The bundle holds nothing for this module: make a new root with first-run values.</summary>
    void Initialized();

    /// <summary>Replace the root by the one in the stored text.</summary>
    void OnDeserialization(string data);

    /// <summary>This module has been created or read; later modules have not.</summary>
    void OnFinished();

    /// <summary>Every module has been loaded.</summary>
    void OnFinishedAfter();

    ArchivesModelBase? GetArchivesModelBase();
}
