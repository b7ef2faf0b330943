namespace LogicUtils;

/// <summary>Undoes something when the container it was registered with ends.</summary>
public interface IAutoCleaner
{
    void Clean(IAutoCleanerContainer container);
}
