/*
 * Maps altar indexes to the stored flags and adds up offerings. Altar 0 is open by rule, so a
 * highest open altar can always be found.
 */
namespace Game.Growth;

/// <summary>Keeps which altars are open, and counts the offerings. The first altar never closes.</summary>
public sealed class SacrificeProxy : ArchiveStore<SacrificeProxy, RTSSacrificeData>
{
    private const int LastIndex = 4;

    public bool GetInteractable(int index) => index switch
    {
        0 => true,
        1 => Data.Interactable1,
        2 => Data.Interactable2,
        3 => Data.Interactable3,
        4 => Data.Interactable4,
        _ => false,
    };

    /// <summary>
    /// Index 0 and anything above 4 are ignored. SacrificeTray relies on this when it closes the
    /// altar just used and opens the one after it without checking either index.
    /// </summary>
    public void SetInteractable(int index, bool value)
    {
        switch (index)
        {
            case 1:
                Data.Interactable1 = value;
                break;
            case 2:
                Data.Interactable2 = value;
                break;
            case 3:
                Data.Interactable3 = value;
                break;
            case 4:
                Data.Interactable4 = value;
                break;
        }
    }

    /// <summary>
    /// Gaps do not matter: with 1 and 3 open the answer is 3.
    /// </summary>
    public int GetMaxIndex() => Enumerable.Range(0, LastIndex + 1).Last(GetInteractable);

    /// <summary>Adds to the count.</summary>
    public void SetSummonCount(int value) => Data.SummonCount += value;

    public int GetSummonCount() => Data.SummonCount;
}
