/*
 * Contract with one callback for gaining application focus and one for losing it.
 */
namespace Game;

public interface IApplicationFocusListener
{
    void OnApplicationFocusGained();

    void OnApplicationFocusLost();
}
