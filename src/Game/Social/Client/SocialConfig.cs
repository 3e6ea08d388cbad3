/*
 * Carries the environment by which SocialConst chooses the production or the development host.
 */
namespace OmbreluxSocial;

public enum OmbreluxEnvironment
{
    Development,
    Production,
}

public sealed class SocialConfig(OmbreluxEnvironment environment)
{
    public OmbreluxEnvironment ombreluxEnvironment = environment;
}
