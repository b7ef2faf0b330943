namespace Game.Save;

/// <summary>Hears how a read from the archive service ends; exactly one of the two is called.</summary>
public interface IKWDGetArchiveListener
{
    /// <summary>Gets the JSON text of the value of each root path asked for, empty where there is none.</summary>
    void OnGetArchiveSuccess(Dictionary<string, string> archive);

    void OnGetArchiveFail(ArchiveFail archiveFail, string errorMsg);
}
