namespace LogicUtils;

/// <summary>The cleaners of one container; equal ones are kept once.</summary>
public sealed class AutoCleanerHelper
{
    private readonly HashSet<IAutoCleaner> _cleaners = [];

    public void RegisterAutoCleaner(IAutoCleaner? cleaner)
    {
        if (cleaner != null)
        {
            _cleaners.Add(cleaner);
        }
    }

    public void Clean(IAutoCleanerContainer container)
    {
        foreach (var cleaner in _cleaners)
        {
            cleaner.Clean(container);
        }
    }
}
