namespace Game.Growth;

/// <summary>The saved day stamps of a daily gift, whatever names their model keeps them under.</summary>
public interface IGiftDays
{
    /// <summary>The last day that has earned a gift.</summary>
    long ValidDay { get; set; }

    /// <summary>The last day whose gift was collected.</summary>
    long ReceiveDay { get; set; }
}
