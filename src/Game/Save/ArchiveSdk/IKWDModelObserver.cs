namespace Game.Save;

/// <summary>Hears of changes to saved models. The values come as texts, with the name of their type.</summary>
public interface IKWDModelObserver
{
    void AddOrUpdate(string path, string variableType, string oldValue, string? newValue);

    void Delete(string path, string variableType, string oldValue, string? newValue);
}
