namespace Game.Config;

/// <summary>Reads one binary table. It is called on a worker thread and replaces what it held.</summary>
public interface IDataCenterLoader
{
    void LoadData(byte[] loadByteData);
}
