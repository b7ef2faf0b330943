namespace LogicUtils;

/// <summary>A component or service that runs its cleaners when it ends.</summary>
public interface IAutoCleanerContainer
{
    bool Valid { get; }

    void RegisterAutoCleaner(IAutoCleaner? cleaner);
}
