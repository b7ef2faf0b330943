namespace Game.Home;

/// <summary>Marks a feature's <c>static string</c> method without parameters as the value of a statistic of the profile.</summary>
/// <param name="place">Its place in the list.</param>
/// <param name="nameKey">The text that explains it is this key plus "_tip".</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ProfileFactAttribute(int place, string nameKey, string icon) : Attribute
{
    public int Place => place;

    public string NameKey => nameKey;

    public string Icon => icon;
}
