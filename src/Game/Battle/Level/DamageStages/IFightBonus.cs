namespace Game.Battle;

/// <summary>A bonus that holds only while one fight lasts.</summary>
public interface IFightBonus
{
    void OpenAttr();

    void CloseAttr();
}
