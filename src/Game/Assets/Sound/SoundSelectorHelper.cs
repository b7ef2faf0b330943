namespace Sound;

public static class SoundSelectorHelper
{
    /// <summary>Lets the name stand for the clips "name_1" to "name_count", unless it has a selector already.</summary>
    public static void TryAddSoundSelector(string selectorName, int count)
    {
        var names = SoundManager.GetInstance().nameMgr;
        if (!names.HasName(selectorName))
        {
            names.RegisterSelector(new Selector(selectorName, [.. Enumerable.Range(1, count).Select(i => $"{selectorName}_{i}")]));
        }
    }
}
