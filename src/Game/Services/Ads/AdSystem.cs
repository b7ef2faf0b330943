/// <summary>Plays rewarded videos. So far none is ever ready.</summary>
public sealed class AdSystem : SingletonObject<AdSystem>
{
    public bool AdIsReady(int adID) => false;
}
