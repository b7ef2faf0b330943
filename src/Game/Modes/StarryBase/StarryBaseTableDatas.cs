/// <summary>The tables of the starry base. So far no star favours a constellation.</summary>
public sealed class StarryBaseTableDatas : SingletonObject<StarryBaseTableDatas>
{
    public int GetConstellationMsg(int starType, out string text)
    {
        text = "";
        return 0;
    }
}
