namespace Game.Core;

public interface IApplicationFocusListener
{
    void OnApplicationFocusGained();

    void OnApplicationFocusLost();
}
