namespace Game.Battle;

/// <summary>A tree node that works on a unit.</summary>
public interface IDemoBTNode
{
    void SetBtBase(BTBase btBase);
}
