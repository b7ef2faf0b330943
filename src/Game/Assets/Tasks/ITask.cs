using System.Collections;

namespace Game.Assets;

/// <summary>Work that takes several frames: its owner steps the returned sequence once in each.</summary>
public interface ITask
{
    IEnumerator Execude();
}
